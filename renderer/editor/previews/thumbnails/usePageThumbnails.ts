import type { BlockId } from 'editor-kit/module'
import { useLayoutEffect, useRef, useState } from 'react'
import { PageThumbnails, type PicturedEditor, type WantedThumbnails } from './PageThumbnails'

interface Options extends Omit<WantedThumbnails, 'enabled'> {
  readonly enabled?: boolean
}

const none: ReadonlyMap<BlockId, string> = new Map()

/** The addresses of the pages' pictures, which follow every edit. A page without one has none yet. */
export function usePageThumbnails(controller: PicturedEditor, options: Options): ReadonlyMap<BlockId, string> {
  const { pages, designId, tabId, variant, enabled = true } = options
  const [urls, setUrls] = useState(none)
  const wanted = useRef({ ...options, enabled })
  wanted.current = { ...options, enabled }
  const thumbnails = useRef<PageThumbnails>(undefined)
  useLayoutEffect(() => {
    const own = new PageThumbnails(controller, () => wanted.current, setUrls)
    thumbnails.current = own
    return () => own.dispose()
  }, [controller])
  // In another order they look the same. Before the window is drawn: new pages have pictures at once.
  const pageSet = [...pages].sort((a, b) => a - b).join()
  useLayoutEffect(() => thumbnails.current?.renew(), [controller, pageSet, designId, tabId, variant, enabled])
  return urls
}
