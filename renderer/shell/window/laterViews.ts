import { laterCode } from 'renderer/interface'

export const workspaceCode = laterCode(() => import('../workspace/DesignWorkspace'))
export const collectionsCode = laterCode(() => import('../collections'))
export const settingsCode = laterCode(() => import('renderer/settings'))

/** Brings what the person goes to next while they look at the first view. Whoever is quicker waits for it, or reads what failed. */
export function fetchNextViews(): void {
  for (const code of [workspaceCode, collectionsCode]) code.fetch().catch(() => {})
}
