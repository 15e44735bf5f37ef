import type { ReactNode } from 'react'
import type { StyleSummary } from 'renderer/bridge'
import { useFailedPicture, useInkColor } from 'renderer/interface'
import { brandFileUrl, inkLogoUrl } from 'renderer/rules'
import './kit-logo.css'

export interface Logo {
  readonly src: string
  /** A mark of one colour, drawn in that of the text. */
  readonly mono?: boolean | null
  /** The host can recolour it for the ground that it stands on. */
  readonly ink?: boolean | null
  /** Its colours would be lost on paper. */
  readonly plate?: string | null
}

export const logoOf = ({ id, logo }: StyleSummary): Logo | null =>
  logo ? { ...logo, src: brandFileUrl(id, logo.file) } : null

interface Properties {
  readonly logo: Logo | null
  readonly className: string
  /** Stands in for a logo that is missing or can't be loaded. */
  readonly fallback: ReactNode
}

export function KitLogo({ logo, className, fallback }: Properties) {
  const [failed, fail] = useFailedPicture(logo?.src)
  const isRecolored = !!logo?.ink && !logo.mono
  const [element, ink] = useInkColor<HTMLSpanElement>(isRecolored)
  if (!logo || failed) return fallback
  const { src, mono, plate } = logo
  const colors = mono ? ' is-mono' : isRecolored ? '' : ' keeps-colors'
  return (
    <span
      ref={element}
      className={`${className} kit-logo${colors}`}
      style={plate ? { background: plate } : undefined}
      aria-hidden="true"
    >
      {mono && <span className="kit-logo-ink" style={{ maskImage: `url("${src}")` }} />}
      {/* Of a mono logo nothing is seen but the mask; its image tells whether the file can be loaded. */}
      <img
        src={isRecolored ? inkLogoUrl(src, ink) : src}
        alt=""
        loading="lazy"
        decoding="async"
        draggable={false}
        onError={fail}
      />
    </span>
  )
}
