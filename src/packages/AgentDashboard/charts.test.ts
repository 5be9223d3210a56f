import { afterEach, expect, it, vi } from 'vitest'
import type { Component } from '#framework/Component'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { claimdetails } from './ClaimDetails'
import { agentcommisiongrowth } from './CommisionGrowth'
import { overridingcommission } from './OverRidingCommission'
import { policypersistency } from './PolicyPersistency'
import { agentportfolio } from './Portfolio'

const send = vi.spyOn(http, 'send')
const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

/** Shows a widget that gets this reply. */
async function show<Widget extends Component & { load(): Promise<void> }>(widget: Widget, reply: unknown) {
  send.mockResolvedValue({ status: 200, text: JSON.stringify(reply) })
  document.body.append(widget)
  await widget.load()
  return {
    widget,
    /** What the bars or points tell. */
    marks: () =>
      [...widget.querySelectorAll('.mark')].map(mark => mark.getAttribute('aria-label')?.replace('\n', ' ')),
    labels: (axis: 'values' | 'categories') =>
      [...widget.querySelectorAll(`.${axis} text`)].map(label => label.textContent?.trim()),
    says: (text: string) =>
      [...widget.querySelectorAll('*')].some(each => !each.closest('[hidden]') && each.textContent === text),
  }
}

const press = (name: string) =>
  [...document.querySelectorAll('button')].find(button => button.textContent === name)?.click()

afterEach(() => {
  document.body.replaceChildren()
  vi.clearAllMocks()
})

it('x', async () => {
  const { marks, labels } = await show(agentportfolio(), {
    portfolio: [{ planType: 'WHOLE LIFE PLANS', currentYearPolicies: 4 }],
  })
  console.log(marks(), labels('values'), labels('categories'))
})
