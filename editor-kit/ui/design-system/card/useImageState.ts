import { useStableCallback } from 'basics/react'
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'

export type ImageState = 'idle' | 'loading' | 'loaded' | 'error'

/** How far the picture of an element is, told at each change. */
export function useImageState(
  image: RefObject<HTMLImageElement | null>,
  address: string | undefined,
  onChange?: (state: ImageState) => void,
) {
  const [state, setState] = useState<ImageState>('idle')
  const isSettled = useRef(false)
  const change = useStableCallback((next: ImageState) => {
    setState(next)
    onChange?.(next)
  })
  useLayoutEffect(() => {
    const isCached = Boolean(address && image.current?.complete && image.current.naturalWidth > 0)
    // A picture that was there at once may still report that it came.
    isSettled.current = isCached
    change(!address ? 'idle' : isCached ? 'loaded' : 'loading')
  }, [address, image, change])
  const settle = (next: ImageState) => () => {
    if (!isSettled.current) change(next)
  }
  return { state, onLoad: settle('loaded'), onError: settle('error') }
}
