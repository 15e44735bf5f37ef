/*
 * Puts together the card for typefaces, scale, pairings, highlights and calls to action. It has
 * two views: the sections one below the other, or the picker for a single typeface, which
 * `Typefaces` opens through `open` and the picker leaves through `close`. The sections receive the
 * card's props whole and send their edits back through the handlers in them. The list of stated
 * text styles is worked out once here and shared by the typefaces, the scale and the picker.
 */
import type { StyleEdit } from 'renderer/bridge'
import { type FontPreview, FontRequestList } from 'renderer/chat'
import { useIkScrollKeeper } from 'renderer/inspector-kit'
import type { FontAction, FontsService } from '../../panel/fontsService'
import type { CardInputs } from '../CardInputs'
import { CtaRow } from './CtaRow'
import { HighlightRow } from './HighlightRow'
import { Pairings } from './Pairings'
import { TypefacePicker } from './TypefacePicker'
import { Typefaces } from './Typefaces'
import { TypeScale } from './TypeScale'
import { SectionTitle, sampleGround } from './typeCardParts'
import './type-card.css'

export interface TypeCardProps extends CardInputs {
  /**
   * Without it the picker has neither a search nor a way to choose from the catalogue.
   */
  readonly fonts?: FontsService
  readonly preview?: FontPreview
  /**
   * Takes several edits in one call, as when a new typeface goes to a number of roles.
   */
  readonly onEditAll: (edits: readonly StyleEdit[]) => void
  readonly onEditStyle: (role: string) => void
  /**
   * The calls to action cannot be added or edited when this is absent.
   */
  readonly onEditCta?: () => void
  readonly onEditPairing?: (id: string) => void
  readonly onAddPairing?: () => void
  readonly onFontAction: FontAction
}

/** Typefaces, the type scale, and what stands together in it. */
export function TypeCard(props: TypeCardProps) {
  const { canvas, scheme, busy, preview, onFontAction } = props
  // `openFace` is null while the sections are shown, and otherwise names the typeface whose picker
  // is open.
  const { root, view: openFace, open, close } = useIkScrollKeeper<string>()
  const stated = canvas.textStyles.filter((style) => style.stated)

  // The face must still be among the style's fonts. An edit can remove it while the picker is
  // open, and the card then falls back to its sections instead of showing a picker for a face that
  // is gone.
  if (openFace !== null && canvas.fonts.some(({ face }) => face === openFace)) {
    // Both views hand their outermost element to `root`, so the scroll keeper has the current one
    // after a change of view.
    return (
      <div className="style-type-card style-type-fonts ik" ref={(element) => root(element)}>
        <TypefacePicker {...props} openFace={openFace} stated={stated} onClose={close} />
      </div>
    )
  }

  return (
    <div className="style-type-card" ref={(element) => root(element)}>
      {canvas.missingFonts.length > 0 && (
        <section className="style-type-fonts-missing" aria-label="Fonts">
          <SectionTitle hint="not included in this style">Fonts</SectionTitle>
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
        <SectionTitle>Typefaces</SectionTitle>
        <Typefaces {...props} stated={stated} onOpen={open} />
      </section>
      <TypeScale {...props} stated={stated} />
      <Pairings {...props} />
      <section>
        <SectionTitle hint="how a word is set apart in a line, or a line runs in two tones">Highlights</SectionTitle>
        {canvas.highlights.length ? (
          <div className="style-type-scale" style={sampleGround(canvas, scheme)}>
            {canvas.highlights.map((highlight) => (
              <HighlightRow key={highlight.index} {...props} highlight={highlight} />
            ))}
          </div>
        ) : (
          <p className="style-map-empty style-highlight-empty">No highlighted words in the sources.</p>
        )}
      </section>
      <section>
        <SectionTitle hint="the call to action, primary and secondary">CTA</SectionTitle>
        <CtaRow {...props} />
      </section>
    </div>
  )
}
