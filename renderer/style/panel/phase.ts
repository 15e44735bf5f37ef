import type { StyleProgress } from 'renderer/bridge'

/** Nothing seen yet, the sheet fills in, or the person may edit. */
type StylePhase = 'opening' | 'skeleton' | 'done'

const hasFound = ({ parts }: StyleProgress) => Object.values(parts ?? {}).includes('found')

/** The agent is still at it. */
export const isExtracting = (progress: StyleProgress): boolean =>
  !!progress.extracting && !(progress.finished && hasFound(progress))

export function stylePhase(progress: StyleProgress, waiting: boolean): StylePhase {
  if (!hasFound(progress) && (progress.extracting || waiting)) return 'opening'
  return isExtracting(progress) ? 'skeleton' : 'done'
}
