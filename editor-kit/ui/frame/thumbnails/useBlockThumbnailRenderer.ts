import type { TrelvoEngine } from 'editor-kit/engine'
import { createContext, useEffect, useState } from 'react'
import { type BlockThumbnailOptions, BlockThumbnailRenderer } from './BlockThumbnailRenderer'

/** The one that all clips of a timeline share. */
export const ThumbnailCacheContext = createContext<BlockThumbnailRenderer | null>(null)

/** A renderer of the part's own, for as long as the part is there and wants one. */
export function useBlockThumbnailRenderer(
  engine: TrelvoEngine,
  enabled: boolean,
  rootSelector?: BlockThumbnailOptions['rootSelector'],
  busyEditModes?: BlockThumbnailOptions['busyEditModes'],
): BlockThumbnailRenderer | null {
  const [renderer, setRenderer] = useState<BlockThumbnailRenderer | null>(null)
  useEffect(() => {
    if (!enabled) return
    const created = new BlockThumbnailRenderer(engine, { rootSelector, busyEditModes })
    setRenderer(created)
    return () => {
      created.dispose()
      setRenderer((current) => (current === created ? null : current))
    }
  }, [engine, enabled, rootSelector, busyEditModes])
  return renderer
}
