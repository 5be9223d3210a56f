import { findAll } from '#framework/find'

/** Menus, filters and windows that other packages leave open above the page. */
const overlays = [
  'feedbackTipMenuId',
  'categoryFilterId',
  'statusFilterId',
  'feedbackIDFilterId',
  'feedbackFilterOptionsId',
  'feedbackTrackOptionsId',
  'allComments',
  'modernaddCommentid',
  'moderncloseCommentid',
  'modernfeedbackreopenid',
  'feedbackmodernratingid',
  'rolewindowId',
]

export const closeOverlays = (): void => {
  for (const id of overlays) for (const overlay of findAll(id)) overlay.remove()
}
