import { isSameSelection, ratioLabel, variantsOf } from '../../document'
import { type Drawing, useSheet } from '../sheet/SheetContext'
import { SheetRow } from '../sheet/SheetRow'
import { CtaSpecimen } from './CtaSpecimen'
import { ctaDescription } from './ctaPaint'

interface CtaRowProps {
  readonly shown: 'primary' | 'secondary' | 'both'
  readonly drawing: Drawing
}

export function CtaRow({ shown, drawing: { document, scheme } }: CtaRowProps) {
  const { styleId, selection, onSelect } = useSheet()
  const buttons = variantsOf(shown).flatMap((variant) => {
    const cta = document.cta[variant]
    return cta ? [{ variant, cta, target: { kind: 'cta', variant } as const }] : []
  })
  const [first, second] = buttons
  if (!first || !document.fonts.length) return null
  return (
    <SheetRow
      id="cta"
      part="typography"
      target={first.target}
      selected={buttons.some(({ target }) => isSameSelection(selection, target))}
      label={first.variant === 'primary' ? 'CTA' : 'Secondary CTA'}
      factor={ratioLabel(first.cta.ratio)}
      detail={ctaDescription(document, first.cta, scheme)}
      notes={second && [`Secondary · ${ctaDescription(document, second.cta, scheme)}`]}
    >
      <div className="sc-ctas">
        {buttons.map(({ variant, cta, target }) => (
          <CtaSpecimen
            key={variant}
            styleId={styleId}
            document={document}
            cta={cta}
            variant={variant}
            scheme={scheme}
            selected={isSameSelection(selection, target)}
            onPick={(event) => {
              event.stopPropagation()
              onSelect(target)
            }}
          />
        ))}
      </div>
    </SheetRow>
  )
}
