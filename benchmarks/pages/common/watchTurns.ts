/** Takes turns with whatever else the window does, as its events would. */
export function watchTurns(): { readonly end: () => number } {
  const { port1, port2 } = new MessageChannel()
  let longest = 0
  let last = performance.now()
  port1.onmessage = () => {
    const now = performance.now()
    longest = Math.max(longest, now - last)
    last = now
    port2.postMessage(undefined)
  }
  port2.postMessage(undefined)
  return {
    end: () => {
      port1.close()
      return longest
    },
  }
}
