/** Shows the pictures that a list links to in a box over the page, in the order of the list and round again. */
function showGallery(list) {
  const links = [...list.querySelectorAll('a')]
  const box = document.createElement('dialog')
  box.innerHTML = `<img alt=""><form method="dialog">
    <button type="button" aria-label="Previous">‹</button>
    <button aria-label="Close">×</button>
    <button type="button" aria-label="Next">›</button></form>`
  document.body.append(box)
  const picture = box.querySelector('img')
  const [previous, , next] = box.querySelectorAll('button')
  let shown = 0

  const show = at => {
    shown = (at + links.length) % links.length
    picture.src = links[shown].href
    picture.alt = `App screen ${links[shown].href.match(/\d+(?=\.svg)/)}`
  }
  for (const [at, link] of links.entries())
    link.addEventListener('click', event => {
      event.preventDefault()
      show(at)
      box.showModal()
    })
  previous.addEventListener('click', () => show(shown - 1))
  next.addEventListener('click', () => show(shown + 1))
  box.addEventListener('keydown', ({ key }) => {
    if (key === 'ArrowLeft') show(shown - 1)
    if (key === 'ArrowRight') show(shown + 1)
  })
  // A click beside the picture
  box.addEventListener('click', ({ target }) => target === box && box.close())
}

showGallery(document.querySelector('.gallery'))
