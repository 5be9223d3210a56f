/** The page of questions and answers: two tabs, each with questions that open and shut. */

const accordions = [...document.querySelectorAll('.accordion')]

function open(item, isOpen) {
  const question = item.querySelector('h2')
  question.classList.toggle('active', isOpen)
  question.firstElementChild.setAttribute('aria-expanded', isOpen)
}

/** Opens or shuts the answers of the tab that is shown. */
function openAll(event, isOpen) {
  event.preventDefault()
  const isAgent = document.getElementById('agentFAQ').style.display === 'block'
  for (const item of accordions[isAgent ? 1 : 0].children) open(item, isOpen)
}

/** Called by the tabs. The key of the customers' one is spelled as other pages of the site know it. */
function onTabClick(event, tab) {
  if (tab) {
    const isCustomer = tab === 'cutomerFAQ'
    document.getElementById('customerFAQ').style.display = isCustomer ? 'block' : 'none'
    document.getElementById('agentFAQ').style.display = isCustomer ? 'none' : 'block'
  }
  for (const each of document.querySelectorAll('.tablinks')) {
    each.classList.toggle('active', each === event.currentTarget)
    each.setAttribute('aria-pressed', each === event.currentTarget)
  }
}

for (const accordion of accordions)
  for (const item of accordion.children) {
    const question = item.querySelector('h2')
    open(item, item === accordion.firstElementChild)
    question.addEventListener('click', () => open(item, !question.classList.contains('active')))
  }
document.querySelector('.expandall').addEventListener('click', event => openAll(event, true))
document.querySelector('.collapseall').addEventListener('click', event => openAll(event, false))
