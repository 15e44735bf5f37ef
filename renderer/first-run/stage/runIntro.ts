import type { IntroOptions } from '../intro'

/** Loads the intro and plays it on a canvas of its own in `place`. Returns what ends both, whatever has happened by then. */
export function runIntro(place: HTMLElement, options: Omit<IntroOptions, 'canvas'>): () => void {
  const canvas = document.createElement('canvas')
  place.append(canvas)
  let ended = false
  let stop = () => {}
  import('../intro').then(
    ({ playIntro }) => {
      if (!ended) stop = playIntro({ canvas, ...options })
    },
    () => {
      if (!ended) options.onFallBack('the intro did not load')
    },
  )
  return () => {
    ended = true
    stop()
    canvas.remove()
  }
}
