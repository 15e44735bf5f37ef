/*
 * Lists the effects of a text role as rows that unfold into an editor, and lets the user add and
 * remove them. Which effect is open is held by the parent; this component reports the index to
 * open, or null to close. Adding takes several renders: the count is noted before the edit is
 * sent, and once a longer list arrives the last effect is opened and then scrolled into view.
 */
import { useLayoutEffect, useRef } from 'react'
import { IkActionMenu, IkIcon, IkSection } from 'renderer/inspector-kit'
import { effectKindLabels, effectKindTitle, effectsOf, textEffectKinds } from '../../document'
import { effectAddEdit } from '../../edits'
import { EffectEditor } from '../effects/EffectEditor'
import type { EffectPick } from '../effects/effectColors'
import { DeleteButton } from '../frame/DeleteButton'
import type { TextSectionProps } from './TextStyleInspector'

interface EffectsSectionProps extends TextSectionProps {
  /**
   * The index of the open effect, or null when all are folded. It is matched against the effect's
   * own index, not its place in the list.
   */
  readonly open: number | null
  readonly onOpen: (index: number | null) => void
  readonly onPick: (index: number, pick: EffectPick) => void
}

/** What a text role does to all of its letters. */
export function EffectsSection({ open, onOpen, onPick, ...inputs }: EffectsSectionProps) {
  const { canvas, scheme, busy, textStyle, onEdit } = inputs
  const effects = effectsOf(textStyle)
  const box = useRef<HTMLDivElement>(null)
  /** How many there were when one was added, until the new one is there. */
  const countBefore = useRef<number | null>(null)
  // There is no dependency list, so this runs after every render and has to leave early when
  // nothing is pending. Being a layout effect, it opens and scrolls before the browser paints.
  useLayoutEffect(() => {
    const added = effects.at(-1)
    // With 2 effects noted before the edit, renders that still have 2 are passed over and the one
    // with 3 goes on. The last entry is taken to be the new one.
    if (!added || countBefore.current === null || effects.length <= countBefore.current) return
    // The count stays noted here on purpose: the editor isn't rendered yet, so the next render
    // must come back to scroll. Clearing it earlier would open the effect but never bring it into
    // view.
    if (open !== added.index) return onOpen(added.index)
    countBefore.current = null
    if (box.current) bringIntoView(box.current)
  })

  return (
    <IkSection
      title="Effects"
      action={
        <IkActionMenu
          label="Add effect"
          options={textEffectKinds.map((id) => ({ id, label: effectKindTitle(id) }))}
          disabled={busy}
          onPick={(kind) => {
            // Must be noted before the edit goes out, or the longer list could not be told from
            // the old one.
            countBefore.current = effects.length
            onEdit(effectAddEdit(canvas, textStyle.id, kind, scheme))
          }}
        />
      }
    >
      {effects.length ? (
        effects.map(({ index, name, kind }) => {
          const isOpen = index === open
          return (
            <div key={index} ref={isOpen ? box : undefined}>
              <button
                type="button"
                className="ik-button ik-menu style-effect-row"
                aria-expanded={isOpen}
                onClick={() => onOpen(isOpen ? null : index)}
              >
                <span>
                  {name} <small>{effectKindLabels[kind]}</small>
                </span>
                <IkIcon name={isOpen ? 'ChevronDown' : 'ChevronRight'} />
              </button>
              {isOpen && (
                <>
                  <EffectEditor {...inputs} index={index} role={textStyle.id} onPick={(pick) => onPick(index, pick)} />
                  <DeleteButton
                    className="style-remove"
                    disabled={busy}
                    onClick={() => onEdit({ op: 'effectRemove', role: textStyle.id, index })}
                  >
                    Remove effect
                  </DeleteButton>
                </>
              )}
            </div>
          )
        })
      ) : (
        <p className="style-inspector-note">No effects</p>
      )}
    </IkSection>
  )
}

/** Down to its end, but never past its beginning. */
function bringIntoView(element: HTMLElement): void {
  const inspector = element.closest('[data-ik-scroll]')
  if (!inspector) return
  const box = element.getBoundingClientRect()
  const frame = inspector.getBoundingClientRect()
  // The scroll is the smaller of two distances. In a frame from 0 to 600, a box from 500 to 800
  // moves by 200 and its end is just visible; a box from 300 to 1200 moves by 300, not 600, so its
  // top stays in sight.
  if (box.bottom > frame.bottom) inspector.scrollTop += Math.min(box.bottom - frame.bottom, box.top - frame.top)
}
