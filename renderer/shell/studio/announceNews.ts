import { announce } from 'renderer/interface'
import { newsFor } from 'renderer/rules'
import type { Studio } from './createStudio'

/** Says what the host reports to whoever listens to the window, until the returned function is called. */
export function announceNews({ snapshot }: Studio): () => void {
  let former = snapshot.current
  return snapshot.follow(() => {
    const { current } = snapshot
    if (former && current) for (const text of newsFor(former, current)) announce(text)
    former = current
  })
}
