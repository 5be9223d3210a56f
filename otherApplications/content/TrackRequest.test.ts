/*
 * Checks that the kept `trackCategory` decides which status a request and a history step show, and
 * that a row's button hands on that row's record.
 */
import { expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { trackRequestHistoryDataView, trackServiceRequestDataView } from './TrackRequest'

const request = {
  serviceRequestDate: '2026-04-07',
  serviceRequestId: 'SR7',
  serviceRequestStatus: 'OPEN',
  actionStatusDesc: 'Waiting for documents',
}
const step = {
  enteredDate: '07/04/2026',
  actionStatus: 'A1',
  historyStatus: 'H1',
  actionStatusDesc: 'Waiting',
  historyStatusDesc: 'Documents asked for',
}

test.each([
  ['40', 'OPEN', 'H1'],
  ['140', 'OPEN', 'Documents asked for'],
  ['', 'Waiting for documents', 'Documents asked for'],
])('category "%s" decides which status is shown', (category, status, activity) => {
  // Set before the views are made, since items read the category while they work out their facts.
  kept.set('trackCategory', category)
  // The empty second row proves that missing values become empty texts.
  const requests = trackServiceRequestDataView({ rows: [request, {}] })
  const history = trackRequestHistoryDataView({ rows: [step] })
  document.body.append(requests, history)
  const values = (view: Element) => [...view.querySelectorAll('dd')].map(value => value.textContent)
  expect(values(requests)).toEqual(['07/04/2026', 'SR7', status, '', '', ''])
  expect(values(history)).toEqual(['07/04/2026', activity])
})

test('"View" hands over the request of its row', () => {
  const viewHandler = vi.fn()
  const view = trackServiceRequestDataView({ rows: [{}, request], viewHandler })
  document.body.append(view)
  // The second button belongs to the second row, so a mix-up of records would show.
  view.querySelectorAll('button')[1].click()
  expect(viewHandler).toHaveBeenCalledExactlyOnceWith(request)
})
