import type { ReactNode } from 'react'
import { useFailedPicture } from 'renderer/interface'

interface Properties {
  readonly src: string | null | undefined
  readonly className?: string
  /** Stands in while there is no picture, and after it failed to load. */
  readonly children?: ReactNode
}

/** A picture that needs no words of its own. It loads once it comes near the visible part of its list. */
export function Picture({ src, className, children }: Properties) {
  const [failed, fail] = useFailedPicture(src)
  if (!src || failed) return children
  return <img src={src} className={className} alt="" loading="lazy" decoding="async" draggable={false} onError={fail} />
}
