/** Puts the deployment's own addresses in place of those that the page was built with. */
for (const link of document.querySelectorAll('[data-setting]')) {
  const { setting, built } = link.dataset
  const own = window[setting] ?? built
  link.href = link.href.replace(built, own)
  if (link.textContent === built) link.textContent = own
}
