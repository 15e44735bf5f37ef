/*
 * Shows the calls to action of a style as specimens on the scheme's ground, with a line of
 * description for each and a button to edit them. A style without a primary one gets a short
 * notice and a button to add it instead.
 */
import { CtaSpecimen } from '../../canvas/cta/CtaSpecimen'
import { ctaDescription, ctaVariantTexts } from '../../canvas/cta/ctaPaint'
import { ctaVariants } from '../../document'
import type { TypeCardProps } from './TypeCard'
import { AddButton, EditButton, sampleGround } from './typeCardParts'

/** The style's call to action in its variants. */
export function CtaRow({
  kitId,
  canvas,
  scheme,
  onEditCta,
}: Pick<TypeCardProps, 'kitId' | 'canvas' | 'scheme' | 'onEditCta'>) {
  // The primary one alone decides: a secondary without it is not shown.
  if (!canvas.cta.primary) {
    return (
      <div className="style-paragraph-row style-cta-row style-cta-row--none">
        <span className="style-map-empty">No CTA in this style.</span>
        <AddButton text="Add CTA" disabled={!onEditCta} onClick={onEditCta} />
      </div>
    )
  }
  // Leaves out variants that the style lacks and keeps the order of `ctaVariants`. Specimens and
  // descriptions both run through this list, so they stay in step.
  const buttons = ctaVariants.flatMap((variant) => {
    const cta = canvas.cta[variant]
    return cta ? [{ variant, cta }] : []
  })
  return (
    <div className="style-cta-row" style={sampleGround(canvas, scheme)}>
      <div className="sc-ctas">
        {buttons.map(({ variant, cta }) => (
          <CtaSpecimen key={variant} styleId={kitId} document={canvas} cta={cta} variant={variant} scheme={scheme} />
        ))}
      </div>
      <div className="style-type-meta">
        {buttons.map(({ variant, cta }) => (
          <span key={variant}>
            <b>{ctaVariantTexts[variant].label}</b> {ctaDescription(canvas, cta, scheme)}
          </span>
        ))}
      </div>
      <EditButton label="Edit CTA" onClick={onEditCta} />
    </div>
  )
}
