/*
 * Edits the primary or secondary button of a style, with tabs that switch by changing the
 * selection. The sections for shape, colours and label share one set of props, in which edit adds
 * the operation and variant to whatever fields a section sends. Picking a colour row opens a
 * subpanel for that part in place of the sections, and closing it brings them back. A variant that
 * doesn't exist yet gets a note and, where allowed, a button to add it.
 */
import type { CtaVariant } from 'renderer/bridge'
import { IkHeader, IkSubpanel, IkTabs, IkTextButton, useIkScrollKeeper } from 'renderer/inspector-kit'
import { ctaVariantTexts } from '../../canvas/cta/ctaPaint'
import { activeSwatches } from '../../document'
import { DeleteButton } from '../frame/DeleteButton'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { KitInspector } from '../frame/StyleInspectorPanel'
import { SwatchChoice } from '../frame/SwatchChoice'
import { CtaLabelSection } from './CtaLabelSection'
import { CtaColorsSection, CtaShapeSection } from './CtaLookSections'
import { type CtaFields, type CtaPart, ctaPartTitles, partEdit, shownPart } from './ctaParts'

type CtaInputs = Pick<InspectorInputs, 'kitId' | 'canvas' | 'scheme' | 'busy' | 'error' | 'onSelect' | 'onEdit'>
type VariantId = 'primary' | 'secondary'

/** What the sections of a button's inspector share. */
export interface CtaSectionProps extends CtaInputs {
  /**
   * Not nullable, because the sections are rendered only after the inspector has checked that the
   * button exists.
   */
  readonly cta: CtaVariant
  /**
   * Takes just the fields that change; the inspector fills in the operation and the variant.
   */
  readonly edit: (fields: CtaFields) => void
  readonly onPick: (part: CtaPart) => void
}

/**
 * The const assertion keeps the ids as the two literals, so the tab handed to onChange fits the
 * variant of a selection.
 */
const tabs = (['primary', 'secondary'] as const).map((id) => ({ id, label: ctaVariantTexts[id].label }))

export function CtaInspector({ variant, ...given }: CtaInputs & { readonly variant: VariantId }) {
  const { canvas, scheme, busy, error, onSelect, onEdit } = given
  // The view holds the part whose colour is being chosen. It belongs to the inspector and not to a
  // variant, and the parent sets no key, so a change of variant doesn't remount it.
  const { root, view: part, open, close } = useIkScrollKeeper<CtaPart>()
  // Empty when the style has no such button. The tabs still show then, so the other variant stays
  // within reach.
  const cta = canvas.cta[variant]
  const edit = (fields: CtaFields) => onEdit({ op: 'cta', variant, ...fields })

  const colors = (chosen: CtaPart, button: CtaVariant) => {
    // reset is the wording of the button that drops the part's own colour, and is undefined when
    // there is nothing to drop. That button sends null through partEdit, where a swatch sends its
    // id.
    const { hex, ref, reset } = shownPart(canvas, button, scheme, chosen)
    return (
      <IkSubpanel title={ctaPartTitles[chosen]} onClose={close}>
        <SwatchChoice
          swatches={activeSwatches(canvas)}
          swatchId={ref}
          hex={hex}
          disabled={busy}
          onPick={({ id }) => edit(partEdit(chosen, scheme, id))}
        >
          {reset && (
            <button
              type="button"
              className="style-text-button"
              disabled={busy}
              onClick={() => edit(partEdit(chosen, scheme, null))}
            >
              {reset}
            </button>
          )}
        </SwatchChoice>
      </IkSubpanel>
    )
  }
  const inputs = { ...given, edit, onPick: open }
  // The subpanel needs both an open part and a button. If the button is gone while a part is open,
  // the header, tabs and empty note show instead.
  return (
    <KitInspector label={`CTA: ${ctaVariantTexts[variant].label}`} error={error} root={root}>
      {part && cta ? (
        colors(part, cta)
      ) : (
        <>
          <IkHeader title="CTA" kind="Style" onClose={() => onSelect(null)} />
          <IkTabs
            label="CTA"
            value={variant}
            options={tabs}
            onChange={(next) => onSelect({ kind: 'cta', variant: next })}
          />
          {cta ? (
            <>
              <CtaShapeSection {...inputs} cta={cta} />
              <CtaColorsSection {...inputs} cta={cta} />
              <CtaLabelSection {...inputs} cta={cta} />
              <div className="style-inspector-foot">
                <p className="style-found">
                  Found: {cta.source ?? canvas.source ?? 'not recorded'}
                  {cta.found != null && ` · ${cta.found} times`}
                  {cta.provisional && ' · proposed, provisional'}
                </p>
                <DeleteButton
                  className="style-remove"
                  disabled={busy}
                  onClick={() => onEdit({ op: 'ctaRemove', variant })}
                >
                  {variant === 'primary' ? 'Remove CTA' : 'Remove secondary'}
                </DeleteButton>
              </div>
            </>
          ) : (
            <NoCta variant={variant} hasPrimary={!!canvas.cta.primary} busy={busy} onEdit={onEdit} />
          )}
        </>
      )}
    </KitInspector>
  )
}

interface NoCtaProps extends Pick<CtaInputs, 'busy' | 'onEdit'> {
  readonly variant: VariantId
  readonly hasPrimary: boolean
}

/**
 * The primary can be added at any time, the secondary only once a primary exists. Without a
 * primary, the secondary tab shows its note and no add button.
 */
function NoCta({ variant, hasPrimary, busy, onEdit }: NoCtaProps) {
  const isPrimary = variant === 'primary'
  const secondaryNote = hasPrimary
    ? 'No secondary CTA.'
    : 'A secondary stands next to a primary: add the primary first.'
  return (
    <div className="style-inspector-foot">
      <p className="style-inspector-note">{isPrimary ? 'This style has no CTA.' : secondaryNote}</p>
      {(isPrimary || hasPrimary) && (
        <IkTextButton icon="Plus" disabled={busy} onClick={() => onEdit({ op: 'ctaAdd', variant })}>
          {isPrimary ? 'Add CTA' : 'Add secondary'}
        </IkTextButton>
      )}
    </div>
  )
}
