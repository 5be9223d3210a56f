/*
 * Checks that replies arriving in the wrong order don't spoil the list of quotes. The network is
 * replaced by a function that holds back each reply, so the test alone decides when and in which
 * order they come.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { qnilanding } from './Landing'

test('a search that was given up never replaces the list that was asked for since', async () => {
  const answers: (() => void)[] = []
  http.send = ({ address }) => {
    const searches = address.includes('applicationSearch')
    // The two kinds of reply differ in their names, so the headings shown tell which one has won.
    const names = searches ? ['Found'] : ['Asha', 'Ravi']
    const quotes = names.map(firstName => ({ firstName, quoteNumber: firstName, percentageCompleted: '50' }))
    // One without a number can't be opened.
    const basicDetails = [...quotes, { firstName: 'Nobody', quoteNumber: null }]
    const text = JSON.stringify({ basicDetails, resultInfoList: [{ resultCode: '2201' }] })
    return new Promise(done => answers.push(() => done({ status: 200, text })))
  }
  const landing = qnilanding()
  document.body.append(landing)
  landing.load()
  const shown = () => [...landing.querySelectorAll('.qnilandingdataitem h3')].map(name => name.textContent)
  // The first list must have been asked for before the search starts, or the order of the held
  // replies would be another.
  await vi.waitFor(() => expect(answers).toHaveLength(1))

  landing.search.find({ criteria: 'ZOZApplicantName', criteriaValue: 'Found', fromDate: '', toDate: '' })
  landing.search.onclearFilter()
  // The list comes before the search.
  for (const answer of answers.reverse()) answer()
  await vi.waitFor(() => expect(shown()).toEqual(['Asha', 'Ravi']))
  // Lets the late search reply run its course; without this wait the last check could pass too
  // early.
  await new Promise(done => setTimeout(done))
  expect(shown()).toEqual(['Asha', 'Ravi'])
})
