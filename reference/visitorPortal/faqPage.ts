/*
 * Puts questions and answers into a complete HTML page with two tabs, one for customers and one
 * for agents. Each list passes through `accordion`, which has `linked` turn the settings named in
 * an answer into mail links; `page` then adds the head and the scripts. The agents' list starts
 * hidden.
 */
import { fromSetting, logo, type Page, page } from './page'

type Question = [question: string, answer: string]

export interface Questions {
  customers: Question[]
  agents: Question[]
}

/** The page of questions and answers about signing in. In the answers, names in braces are settings: mail addresses. */
export function faqPage(
  language: Page['language'],
  { customers, agents }: Questions,
  settings: Record<string, unknown>,
): string {
  // Each `{NAME}` becomes a link that shows the setting's value and also carries its name, for the
  // page's script. A name missing from the settings shows as the word undefined. Braces around
  // anything but letters, digits and underscores stay as they are.
  const linked = (answer: string) =>
    answer.replace(/{(\w+)}/g, (_, name) => {
      const mail = String(settings[name])
      return `<a ${fromSetting(name, mail)} href="mailto:${mail}">${mail}</a>`
    })

  // The texts go in as markup, so a literal `<` or `&` in them has to be written as an entity.
  const accordion = (questions: Question[]) => `<div class="accordion">
${questions
  .map(
    ([question, answer]) => `<div class="acblank">
<h2><button type="button">${question}</button></h2>
<div class="answer"><p>${linked(answer)}</p></div>
</div>`,
  )
  .join('\n')}
</div>`

  return page({
    language,
    title: 'Trouble logging in?',
    script: 'faq',
    body: `<header>${logo}<h1>FAQ</h1></header>
<main>
<div class="tabs">
<button type="button" class="tablinks active" aria-pressed="true" onclick="onTabClick(event, 'cutomerFAQ')">Customer FAQ</button>
<button type="button" class="tablinks" aria-pressed="false" onclick="onTabClick(event, 'agentFAQ')">Agent FAQ</button>
</div>
<p class="all"><a href="#" class="expandall">Expand All</a> <a href="#" class="collapseall">Close All</a></p>
<div id="customerFAQ">${accordion(customers)}</div>
<div class="agentAccordion"><div id="agentFAQ" style="display: none">${accordion(agents)}</div></div>
</main>`,
  })
}
