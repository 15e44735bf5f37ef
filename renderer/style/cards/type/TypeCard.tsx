import type { CSSProperties, ReactNode } from 'react'
import { flushSync } from 'react-dom'
import type { StyleEdit, TextStyle } from 'renderer/bridge'
import { type FontPreview, FontRequestList } from 'renderer/chat'
import { IkIcon, IkIconButton, IkSubpanel, useIkScrollKeeper } from 'renderer/inspector-kit'
import { CtaSpecimen } from '../../canvas/cta/CtaSpecimen'
import { ctaDescription, ctaVariantTexts } from '../../canvas/cta/ctaPaint'
import {
  ctaVariants,
  inTierOrder,
  isFilledIn,
  isPlacedItem,
  itemLabel,
  optionalRoles,
  pairingName,
  pairingsOf,
  schemeVariables,
  textRoleLabel,
  textStyleOf,
} from '../../document'
import { FontCatalogueList } from '../../inspectors/fonts/FontCatalogueList'
import type { FontAction, FontsService } from '../../panel/fontsService'
import { useRelations } from '../../panel/relations'
import type { CardInputs } from '../CardInputs'
import { HighlightRow } from './HighlightRow'
import { Typefaces } from './Typefaces'
import { TypeRow } from './TypeRow'
import './type-card.css'

interface TypeCardProps extends CardInputs {
  readonly fonts?: FontsService
  readonly preview?: FontPreview
  readonly onEditAll?: (edits: readonly StyleEdit[]) => void
  readonly onEditStyle: (role: string) => void
  readonly onEditCta?: () => void
  readonly onEditPairing?: (id: string) => void
  readonly onAddPairing?: () => void
  readonly onFontAction: FontAction
}

type Rated = TextStyle & { readonly ratio: number }

const mainFaces = ['display', 'body']

/** Typefaces, the type scale, and what stands together in it. */
export function TypeCard(props: TypeCardProps) {
  const { canvas, scheme, busy, fonts, preview, onEdit, onFontAction } = props
  const onEditAll = props.onEditAll ?? ((edits: readonly StyleEdit[]) => edits.forEach((edit) => void onEdit(edit)))
  const relations = useRelations()
  const { root, view: openFace, open, close } = useIkScrollKeeper<string>()
  const stated = canvas.textStyles.filter((style) => style.stated)
  const scale = stated
    .filter((style): style is Rated => style.ratio !== null && !style.sameAs)
    .toSorted((a, b) => b.ratio - a.ratio)
  const missingRoles = optionalRoles.filter((role) => !textStyleOf(canvas, role))
  const painted = { ...schemeVariables(canvas, scheme), '--u': '15px' } as CSSProperties

  if (openFace !== null && canvas.fonts.some(({ face }) => face === openFace)) {
    const roles = stated.filter(({ font }) => font === openFace).map(({ id }) => id)
    const pick = (face: string) => {
      // The button that led here takes the focus back before the edit disables it for a moment.
      flushSync(close)
      if (face === openFace) return
      if (mainFaces.includes(face) && mainFaces.includes(openFace)) {
        onEdit({ op: 'fontSwap', from: openFace, to: face })
      } else onEditAll(roles.map((role) => ({ op: 'textStyle', role, font: face })))
    }
    return (
      <div className="style-type-card style-type-fonts ik" ref={(element) => root(element)}>
        <IkSubpanel title="Typefaces" onClose={close}>
          <FontCatalogueList
            kitId={props.kitId}
            fonts={canvas.fonts}
            value={openFace}
            busy={busy}
            search={fonts?.search}
            preview={preview}
            choose={
              fonts &&
              (async ({ family, weights, italics }) => {
                for (const role of roles) await fonts.choose({ family, weights, italics, role })
                close()
              })
            }
            onPick={pick}
          />
        </IkSubpanel>
      </div>
    )
  }

  return (
    <div className="style-type-card" ref={(element) => root(element)}>
      {canvas.missingFonts.length > 0 && (
        <section className="style-type-fonts-missing" aria-label="Fonts">
          <Title hint="not included in this style">Fonts</Title>
          <p className="style-generated">
            Fonts are licensed software. I can only include fonts that are open-licence or already on your computer. If
            you hold a licence for these, upload the files. Otherwise I can use the closest open match.
          </p>
          <FontRequestList
            variant="panel"
            fonts={canvas.missingFonts}
            disabled={busy}
            onAction={onFontAction}
            preview={preview}
          />
        </section>
      )}
      <section>
        <Title>Typefaces</Title>
        <Typefaces {...props} stated={stated} onOpen={open} />
      </section>
      <section>
        <Title hint={relations ? 'relative to body text' : undefined}>Scale</Title>
        <div className={`style-type-scale${relations ? '' : ' style-type-scale--plain'}`} style={painted}>
          {scale.map((style) => (
            <TypeRow
              key={style.id}
              {...props}
              style={style}
              typefaces={canvas.fonts.length > 0}
              largest={scale[0]!.ratio}
            />
          ))}
          {!scale.length && <p className="style-map-empty">No text sizes in this style yet.</p>}
        </div>
        {missingRoles.length > 0 && (
          <div className="style-paragraph-row">
            <span className="style-map-empty">No {missingRoles.map(textRoleLabel).join(' or ')} in this style.</span>
            <span>
              {missingRoles.map((role) => (
                <AddButton
                  key={role}
                  text={`Add ${textRoleLabel(role)}`}
                  disabled={busy}
                  onClick={() => onEdit({ op: 'textStyleAdd', role })}
                />
              ))}
            </span>
          </div>
        )}
      </section>
      <Pairings {...props} painted={painted} />
      <section>
        <Title hint="how a word is set apart in a line, or a line runs in two tones">Highlights</Title>
        {canvas.highlights.length ? (
          <div className="style-type-scale" style={painted}>
            {canvas.highlights.map((highlight) => (
              <HighlightRow key={highlight.index} {...props} highlight={highlight} />
            ))}
          </div>
        ) : (
          <p className="style-map-empty style-highlight-empty">No highlighted words in the sources.</p>
        )}
      </section>
      <section>
        <Title hint="the call to action, primary and secondary">CTA</Title>
        <Buttons {...props} painted={painted} />
      </section>
    </div>
  )
}

function Title({ hint, children }: { readonly hint?: string; readonly children: ReactNode }) {
  return (
    <div className="style-card-toolbar">
      <h3>
        {children} {hint && <span>{hint}</span>}
      </h3>
    </div>
  )
}

interface AddButtonProps {
  readonly text: string
  readonly disabled: boolean
  readonly onClick: (() => void) | undefined
}

const AddButton = ({ text, disabled, onClick }: AddButtonProps) => (
  <button type="button" className="style-cta-add" aria-label={text} disabled={disabled} onClick={onClick}>
    <IkIcon name="Plus" />
    {text}
  </button>
)

function EditButton({ label, onClick }: { readonly label: string; readonly onClick: (() => void) | undefined }) {
  return (
    <span className="ik">
      <IkIconButton label={label} disabled={!onClick} onClick={() => onClick?.()}>
        <IkIcon name="Edit" />
      </IkIconButton>
    </span>
  )
}

interface PaintedProps extends TypeCardProps {
  /** The scheme's colours, and the size of body text. */
  readonly painted: CSSProperties
}

function Pairings({ canvas, busy, onEditPairing, onAddPairing, painted }: PaintedProps) {
  const pairings = inTierOrder(pairingsOf(canvas))
  return (
    <section aria-label="Pairings">
      <Title hint="which elements stand together, and in which order">Pairings</Title>
      {pairings.length > 0 && (
        <div className="style-type-scale" style={painted}>
          {pairings.map((pairing) => {
            const name = pairingName(pairing)
            const items = pairing.items.map(
              (item) => itemLabel(item) + (isPlacedItem(pairing, item) ? ' (filled in)' : ''),
            )
            return (
              <div key={pairing.id} className="style-pairing-row">
                <span>{items.join(' · ') || 'No elements'}</span>
                <div className="style-type-meta">
                  <b>{name}</b>
                  <span>{isFilledIn(canvas, pairing) ? 'Filled in' : "The style's own"}</span>
                </div>
                <EditButton
                  label={`Edit pairing ${name}`}
                  onClick={onEditPairing && (() => onEditPairing(pairing.id))}
                />
              </div>
            )
          })}
        </div>
      )}
      <div className="style-paragraph-row style-pairing-add">
        <span className="style-map-empty">
          {pairings.length ? 'A pairing shows its elements together on the canvas.' : 'No pairings in this style.'}
        </span>
        <AddButton text="Add pairing" disabled={busy || !onAddPairing} onClick={onAddPairing} />
      </div>
    </section>
  )
}

function Buttons({ kitId, canvas, scheme, onEditCta, painted }: PaintedProps) {
  if (!canvas.cta.primary) {
    return (
      <div className="style-paragraph-row style-cta-row style-cta-row--none">
        <span className="style-map-empty">No CTA in this style.</span>
        <AddButton text="Add CTA" disabled={!onEditCta} onClick={onEditCta} />
      </div>
    )
  }
  const buttons = ctaVariants.flatMap((variant) => {
    const cta = canvas.cta[variant]
    return cta ? [{ variant, cta }] : []
  })
  return (
    <div className="style-cta-row" style={painted}>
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
