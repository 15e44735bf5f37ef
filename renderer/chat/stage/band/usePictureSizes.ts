import type { Size } from 'basics/geometry'
import { useSteadyValue } from 'basics/react'
import { useCallback, useEffect, useState } from 'react'

export interface PictureSizes {
  readonly natural: ReadonlyMap<string, Size>
  /** Told once a picture, or a clip's first frame, is there. */
  readonly loaded: (url: string, size: Size) => void
}

/** The natural size of every picture that has loaded, as long as its address is in use. */
export function usePictureSizes(urlsInUse: readonly string[]): PictureSizes {
  const [natural, setNatural] = useState<ReadonlyMap<string, Size>>(new Map())
  const loaded = useCallback((url: string, size: Size) => {
    setNatural((known) => (known.has(url) ? known : new Map(known).set(url, size)))
  }, [])
  const inUse = useSteadyValue(urlsInUse)
  useEffect(() => {
    // Nothing in use: the stage is closing and still shows what it had.
    if (inUse.length === 0) return
    setNatural((known) => {
      const kept = [...known].filter(([url]) => inUse.includes(url))
      return kept.length === known.size ? known : new Map(kept)
    })
  }, [inUse])
  return { natural, loaded }
}
