/** Lets a title that is cut off in its row move to and fro, for as long as the row is pointed at. */
export function updateMarquee(element: Element, on: boolean): void {
  const title = element.querySelector<HTMLElement>('.recent-job-title')
  if (!title?.firstElementChild) return
  const overflow = title.scrollWidth - title.clientWidth
  if (!on || overflow <= 1) {
    title.classList.remove('is-marquee')
    return
  }
  title.style.setProperty('--marquee-shift', `${-overflow}px`)
  title.style.setProperty('--marquee-duration', `${Math.max(2.4, overflow / 40 + 1.6)}s`)
  title.classList.add('is-marquee')
}
