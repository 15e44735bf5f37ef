/** Milliseconds. */
const pace = 200

const waiting: (() => void)[] = []
let shownAt = Number.NEGATIVE_INFINITY

/**
 * Lets pictures that are made one after the other be seen a few times a second, since for each time the browser puts all clips
 * together.
 */
export function showTogether(show: () => void): void {
  if (waiting.push(show) > 1) return
  setTimeout(
    () => {
      shownAt = performance.now()
      for (const each of waiting.splice(0)) each()
    },
    shownAt + pace - performance.now(),
  )
}
