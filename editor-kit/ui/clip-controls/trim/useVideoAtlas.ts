import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useDevicePixelRatio } from 'editor-kit/ui/design-system'
import { useEffect, useState } from 'react'

export const atlasSide = 8
/** Pixels of the interface. */
const frameHeight = 24

/** The address of a picture with frames of a video, once it is there. */
export function useVideoAtlas({ block }: TrelvoEngine, video: BlockId | undefined): string | undefined {
  const height = Math.ceil(frameHeight * useDevicePixelRatio())
  const [atlas, setAtlas] = useState<string>()
  useEffect(() => {
    if (video === undefined) return
    let url: string | undefined
    let isWanted = true
    block.getVideoFillThumbnailAtlas(video, atlasSide, atlasSide, height).then(
      (picture) => {
        if (isWanted) setAtlas((url = URL.createObjectURL(picture)))
      },
      // A strip without pictures can be trimmed as well.
      () => {},
    )
    return () => {
      isWanted = false
      if (url) URL.revokeObjectURL(url)
      setAtlas(undefined)
    }
  }, [block, video, height])
  return atlas
}
