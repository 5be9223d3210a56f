/**
 * Opens a window beside this page, at an address or an empty one to be filled. Every window that the portal opens in a
 * browser comes from here. What is shown there can't reach back into this page. Nothing comes back when the browser
 * allows no window, as it may when no tap asks for it.
 */
export function newWindow(address = ''): Window | undefined {
  const opened = window.open(address, '_blank')
  // A web view that has no other windows takes its own, with the session in it.
  if (!opened || opened === window) return undefined
  opened.opener = null
  try {
    // It began with a copy of what this tab keeps: with a session, which no sign-out here would end.
    opened.sessionStorage.clear()
  } catch {
    // A browser that keeps nothing has copied nothing.
  }
  return opened
}
