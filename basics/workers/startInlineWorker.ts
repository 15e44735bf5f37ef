/**
 * Starts a worker from a function of this code. The function runs in the worker alone, so it may use nothing from outside
 * itself.
 */
export function startInlineWorker(script: () => void): { readonly worker: Worker; readonly terminate: () => void } {
  const address = URL.createObjectURL(new Blob([`(${script})()`], { type: 'text/javascript' }))
  const worker = new Worker(address)
  return {
    worker,
    terminate() {
      worker.terminate()
      URL.revokeObjectURL(address)
    },
  }
}
