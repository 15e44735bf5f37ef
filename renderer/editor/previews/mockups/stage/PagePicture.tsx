import type { CSSProperties } from 'react'

interface Properties {
  /** Nothing while the picture is still being made. */
  readonly src: string | undefined
  /** By default the picture fills its box; with a style, also an empty one, the place decides. */
  readonly style?: CSSProperties
}

const filling: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }

export function PagePicture({ src, style = filling }: Properties) {
  if (!src) return <span className="wvq-wait" style={style} />
  return <img src={src} alt="" draggable={false} style={style} />
}
