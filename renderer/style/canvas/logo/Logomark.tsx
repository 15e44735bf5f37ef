import { useState } from 'react'
import type { StyleLogo } from 'renderer/bridge'
import { StyleLogoImage } from './StyleLogoImage'

const maskOf = (src: string) => `url(${JSON.stringify(src)}) center / contain no-repeat`

interface LogomarkProps {
  readonly src: string
  readonly height: string
  /** A drawing of one colour, which may take any. */
  readonly mono?: boolean
  readonly color?: string
  readonly ink?: boolean | string | null
  readonly onLoad?: (image: HTMLImageElement) => void
}

/** A logo at its full height, in a colour of one's choice where its drawing allows. */
export function Logomark({ src, height, mono = false, color, ink, onLoad }: LogomarkProps) {
  return (
    <span className={`style-logomark${mono ? ' is-mono' : ''}`} style={{ height }}>
      <StyleLogoImage src={src} className="style-logomark-img" ink={mono ? null : ink} onLoad={onLoad} />
      {mono && <span className="style-logomark-ink" style={{ background: color, mask: maskOf(src) }} />}
    </span>
  )
}

interface LogoFitProps {
  readonly src: string
  readonly logo: StyleLogo
  readonly color: string | undefined
}

/** A logo within the box that it is given. */
export function LogoFit({ src, logo, color }: LogoFitProps) {
  const [failed, setFailed] = useState<string | null>(null)
  const isMono = logo.mono || logo.currentColor
  return (
    <span className={`style-logo-fit${isMono ? ' is-mono' : ''}`}>
      <StyleLogoImage
        src={src}
        compact
        ink={!isMono && logo.ink ? color : null}
        onLoad={() => setFailed(null)}
        onFailed={() => setFailed(src)}
      />
      {isMono && failed !== src && (
        <span className="style-logomark-ink" style={{ background: color, mask: maskOf(src) }} />
      )}
    </span>
  )
}
