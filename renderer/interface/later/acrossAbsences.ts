import { invoke } from 'renderer/bridge'

/** Does something that needs the host's files, and does it again as often as it fails because the host was away meanwhile. */
export async function acrossAbsences<Result>(work: () => Promise<Result>): Promise<Result> {
  for (;;) {
    let isBack = false
    const note = () => {
      isBack = true
    }
    window.addEventListener('online', note)
    try {
      return await work()
    } catch (failure) {
      // The first request may still go to the host that is gone; another one waits for the next host.
      const asked = () => invoke('snapshot')
      await asked()
        .catch(asked)
        .catch(() => {})
      if (!isBack) throw failure
    } finally {
      window.removeEventListener('online', note)
    }
  }
}
