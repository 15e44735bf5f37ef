/** Runs a call at once and ignores the further ones for a while; none is made up for later. */
export function throttle<Given extends unknown[]>(
  run: (...given: Given) => void,
  milliseconds: number,
): (...given: Given) => void {
  let last = Number.NEGATIVE_INFINITY
  return (...given) => {
    const now = performance.now()
    if (now - last < milliseconds) return
    last = now
    run(...given)
  }
}
