/** Milliseconds that long work may take until others have their turn: less than a frame. */
const longest = 12

/** Lets the window draw while something long is made. Timers would be slow in a window that nobody looks at. */
export class Pauses {
  /** Never: what comes before the first pause has mostly taken long, too. */
  private last = Number.NEGATIVE_INFINITY

  async take(): Promise<void> {
    if (performance.now() - this.last < longest) return
    const { port1, port2 } = new MessageChannel()
    await new Promise((resolve) => {
      port1.onmessage = resolve
      port2.postMessage(undefined)
    })
    port1.close()
    this.last = performance.now()
  }
}
