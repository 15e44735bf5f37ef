/*
 * Shows one highlight, either the style's general one or one that belongs to text styles, with its
 * editor, its origin and a way to remove it. While a colour of it is being picked, the swatches
 * replace this view in a subpanel. The highlight is looked up by index on each render, and without
 * one just the header and the note are left. Removal sends the edit and then clears the selection.
 */
import { IkHeader, IkSection, IkSubpanel, useIkScrollKeeper } from 'renderer/inspector-kit'
import { generalHighlightScope, textRoleLabel } from '../../document'
import { EffectColorSwatches } from '../effects/EffectColorSwatches'
import { EffectEditor } from '../effects/EffectEditor'
import { type EffectPick, effectPickTitles } from '../effects/effectColors'
import { DeleteButton } from '../frame/DeleteButton'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { KitInspector } from '../frame/StyleInspectorPanel'

interface HighlightInspectorProps extends InspectorInputs {
  /**
   * Null matches no highlight, which leaves the note without an editor.
   */
  readonly index: number | null
  /** It is the one that the whole style uses. */
  readonly general: boolean
}

export function HighlightInspector({ index, general, ...inputs }: HighlightInspectorProps) {
  const { canvas, busy, error, onSelect, onEdit } = inputs
  // Holds the colour being picked. The subpanel also needs the highlight to exist, so the main
  // view returns if it vanishes while its colours are open.
  const { root, view: pick, open, close } = useIkScrollKeeper<EffectPick>()
  // Compared by the stored index, which need not be the position in the array.
  const highlight = canvas.highlights.find((candidate) => candidate.index === index)
  // The general highlight keeps the plain title even when it has a name; an empty name falls back
  // to it as well.
  const title = general ? 'Highlight' : highlight?.name || 'Highlight'
  // A missing list gives undefined and an empty one joins to an empty string; the || catches both.
  const roles = highlight?.appliesTo?.map(textRoleLabel).join(', ') || 'No text style'
  return (
    <KitInspector label={`Highlight: ${title}`} error={error} root={root}>
      {pick && highlight ? (
        <IkSubpanel title={effectPickTitles[pick]} onClose={close}>
          <EffectColorSwatches {...inputs} index={highlight.index} pick={pick} />
        </IkSubpanel>
      ) : (
        <>
          <IkHeader title={title} kind={general ? 'Style' : 'Highlight'} onClose={() => onSelect(null)} />
          <IkSection title="Highlight">
            <p className="style-inspector-note">
              {general
                ? `Sets a word apart in ${generalHighlightScope(canvas)}, where the text style has no highlight of its own. Other text styles have none unless set there.`
                : `${roles}: its own highlight.`}
            </p>
            {highlight && (
              <>
                <EffectEditor {...inputs} index={highlight.index} onPick={open} />
                <p className="style-found">
                  Found: {highlight.source ?? canvas.source ?? 'not recorded'}
                  {highlight.found != null && ` · ${highlight.found} times`}
                </p>
                <DeleteButton
                  className="style-remove"
                  disabled={busy}
                  onClick={() => {
                    // Once removed, the index no longer stands for this highlight, so the
                    // selection is dropped along with it.
                    onEdit({ op: 'highlightRemove', index: highlight.index })
                    onSelect(null)
                  }}
                >
                  Remove highlight
                </DeleteButton>
              </>
            )}
          </IkSection>
        </>
      )}
    </KitInspector>
  )
}
