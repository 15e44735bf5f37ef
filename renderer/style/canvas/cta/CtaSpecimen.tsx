import type { MouseEvent } from 'react'
import type { CtaVariant, StyleDocument } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { ctaCss, ctaVariantTexts } from './ctaPaint'
import './cta.css'

interface CtaIconProps {
  readonly styleId: string
  readonly document: StyleDocument
  readonly cta: CtaVariant
}

export function CtaIcon({ styleId, document, cta: { icon } }: CtaIconProps) {
  const drawing = document.ctaIcons.find(({ id }) => id === icon?.name)
  if (drawing) {
    const rule = drawing.evenOdd ? 'evenodd' : undefined
    return (
      <svg className="sc-cta-icon" viewBox="0 0 24 24" aria-hidden="true">
        <path d={drawing.path} fill="currentColor" fillRule={rule} clipRule={rule} />
      </svg>
    )
  }
  if (!icon?.file) return null
  const mask = `url(${JSON.stringify(brandFileUrl(styleId, icon.file))}) center / contain no-repeat`
  return <span className="sc-cta-icon sc-cta-icon--file" style={{ mask }} aria-hidden="true" />
}

interface CtaSpecimenProps extends CtaIconProps {
  readonly variant: 'primary' | 'secondary'
  readonly scheme: string
  readonly selected?: boolean
  readonly onPick?: (event: MouseEvent) => void
}

/** A button of the style as it looks in a design. The row around it is what the keyboard reaches. */
export function CtaSpecimen({ styleId, document, cta, variant, scheme, selected, onPick }: CtaSpecimenProps) {
  const icon = <CtaIcon styleId={styleId} document={document} cta={cta} />
  const isBefore = cta.icon?.position === 'before'
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the row around it is what the keyboard reaches
    // biome-ignore lint/a11y/useKeyWithClickEvents: the row around it is what the keyboard reaches
    <span
      className={`sc-cta${selected ? ' is-selected' : ''}`}
      data-variant={variant}
      data-style={cta.style}
      style={ctaCss(document, cta, scheme, styleId)}
      onClick={onPick}
    >
      {isBefore && icon}
      {ctaVariantTexts[variant].specimen}
      {!isBefore && icon}
    </span>
  )
}
