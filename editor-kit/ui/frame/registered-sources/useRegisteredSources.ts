import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit/engine'
import { useMemo, useSyncExternalStore } from 'react'

/** The ids of all asset sources, also of those that come later. Reactions don't follow them. */
export function useRegisteredSources({ asset }: Pick<TrelvoEngine, 'asset'>): readonly string[] {
  const { subscribe, read } = useMemo(() => {
    let known: readonly string[] = []
    return {
      subscribe(tell: () => void) {
        const ends = [asset.onAssetSourceAdded(tell), asset.onAssetSourceRemoved(tell)]
        return () => {
          for (const end of ends) end()
        }
      },
      read() {
        const present = asset.findAllSources()
        if (!dequal(present, known)) known = present
        return known
      },
    }
  }, [asset])
  return useSyncExternalStore(subscribe, read)
}
