/**
 * Runs loads one after the other and skips those that a newer one has overtaken. Answers whether a load was done and is
 * still the latest; only the latest one fails.
 */
export function latestLoadQueue<Revision>(
  run: (revision: Revision) => Promise<unknown>,
  onBusy: (busy: boolean) => void = () => {},
): (revision: Revision) => Promise<boolean> {
  let latest = 0
  let pending = 0
  let last: Promise<unknown> = Promise.resolve()
  return (revision) => {
    const own = ++latest
    if (pending++ === 0) onBusy(true)
    const load = last.then(async () => {
      try {
        if (own !== latest) return false
        await run(revision)
        return own === latest
      } catch (error) {
        if (own === latest) throw error
        return false
      } finally {
        if (--pending === 0) onBusy(false)
      }
    })
    last = load.catch(() => {})
    return load
  }
}
