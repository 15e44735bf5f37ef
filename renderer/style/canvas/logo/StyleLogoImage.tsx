import { useState } from 'react'
import { useInkColor } from 'renderer/interface'
import { inkLogoUrl } from 'renderer/rules'
import './logo.css'

export const logoNotFound = 'Logo not found · add it in the chat.'

interface StyleLogoImageProps {
  readonly src: string
  readonly className?: string
  readonly alt?: string
  /** There is no room for a sentence. */
  readonly compact?: boolean
  /** A colour to draw it in, or true for that of the text around. */
  readonly ink?: boolean | string | null
  /** What it stands on where it would be lost otherwise. */
  readonly plate?: string
  readonly onLoad?: (image: HTMLImageElement) => void
  readonly onFailed?: () => void
}

export function StyleLogoImage({
  src,
  className,
  alt = '',
  compact,
  ink,
  plate,
  onLoad,
  onFailed,
}: StyleLogoImageProps) {
  const [element, currentInk] = useInkColor<HTMLImageElement>(ink === true)
  const [failed, setFailed] = useState<string | null>(null)
  const color = ink === true ? currentInk : ink || null
  const address = color ? inkLogoUrl(src, color) : src
  if (failed === address) {
    return compact ? (
      <span className="style-bar-empty" title={logoNotFound} />
    ) : (
      <span className="style-logo-missing">{logoNotFound}</span>
    )
  }
  return (
    <img
      ref={element}
      className={className}
      src={address}
      style={plate ? { background: plate } : undefined}
      alt={alt}
      data-ink={color ? '' : undefined}
      draggable={false}
      onLoad={({ currentTarget }) => onLoad?.(currentTarget)}
      onError={() => {
        setFailed(address)
        onFailed?.()
      }}
    />
  )
}
