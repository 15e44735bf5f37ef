/** Tells the page of a failure that nobody waits for, as if it had been thrown. */
export function reportUncaughtError(error: unknown): void {
  reportError(error)
}
