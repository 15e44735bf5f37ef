/**
 * Workers have a `fetch` of their own, which meets the same unknown addresses. So a script of the page's starts behind a few lines
 * that replace them. Those are written here and not by the server: no script that another site could include may hold the token.
 */
export function mapWorkers(hostArea: () => string): void {
  window.Worker = new Proxy(window.Worker, {
    construct(Native, [address, options]: [string | URL, WorkerOptions?]) {
      const script = new URL(address, location.href)
      // What the window writes itself asks for no files, and modules are handed theirs.
      if (script.protocol === 'blob:' || options?.type === 'module') return new Native(address, options)
      const lines = `(${startMapped})(${JSON.stringify(hostArea())}, ${JSON.stringify(script)})`
      const start = URL.createObjectURL(new Blob([lines], { type: 'text/javascript' }))
      const worker = new Native(start, options)
      // It has them once it answers.
      worker.addEventListener('message', () => URL.revokeObjectURL(start), { once: true })
      return worker
    },
  })
}

/** Runs in the worker alone, so it may use nothing from outside itself. */
function startMapped(hostArea: string, script: string): void {
  const nativeFetch = self.fetch
  self.fetch = (input, init) =>
    nativeFetch(
      input instanceof Request ? input : String(input).replace(/^(brisel|workspace):\/\//, `${hostArea}$1/`),
      init,
    )
  ;(self as unknown as { importScripts(address: string): void }).importScripts(script)
}
