/*
 * Draws the checklist of a pack's contents as controlled checkboxes that keep no form state of
 * their own. Ticks come from the form, counts and details mostly from the plan, and each change
 * goes up through one callback as the changed fields alone. A chosen style has a ticked row;
 * unticking it takes its id out of the form, so the style moves to the picker below, and picking
 * it there brings the row back. The picker holds the only state, whether its menu is open.
 */
import { type ReactNode, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { PackPlan, StyleSummary } from 'renderer/bridge'
import { sourceItemCount } from 'renderer/rules'
import { ownStyles, type PackForm } from './packForm'
import type { PackStart } from './packStart'

interface Properties {
  readonly form: PackForm
  readonly start: PackStart
  /**
   * May include styles of installed packs; they are filtered out before anything is drawn.
   */
  readonly brands: readonly StyleSummary[]
  /**
   * Null marks the whole group as busy, and the image count then falls back to 0.
   */
  readonly plan: PackPlan | null
  /**
   * Gets only the fields that changed, so the owner has to merge them into the form. A list of
   * styles comes whole, not as a difference.
   */
  readonly onChange: (changes: Partial<PackForm>) => void
}

/** What goes into the pack, to be ticked and unticked. */
export function PackParts({ form, start: { designs }, brands, plan, onChange }: Properties) {
  // The rows follow the order of this list, not the order in which the styles were ticked.
  const own = ownStyles(brands)
  const isChosen = ({ id }: StyleSummary) => form.styles.includes(id)
  const others = own.filter((style) => !isChosen(style))
  return (
    <fieldset className="create-pack-parts" aria-busy={!plan}>
      <legend className="field-label">What goes in</legend>
      {designs.length > 0 && (
        <Part
          checked={form.templates}
          onChange={(templates) => onChange({ templates })}
          detail={designs.map(({ title }) => title).join(' · ')}
        >
          {designs.length} Templates
        </Part>
      )}
      {own.filter(isChosen).map(({ id, name }) => (
        <Part
          key={id}
          checked
          onChange={() => onChange({ styles: form.styles.filter((other) => other !== id) })}
          detail={plan?.styles.find(({ title }) => title === name)?.id}
        >
          Style · {name}
        </Part>
      ))}
      {others.length > 0 && <AddStyle styles={others} onAdd={(id) => onChange({ styles: [...form.styles, id] })} />}
      <Part checked={form.typefaces} onChange={(typefaces) => onChange({ typefaces })} detail="from the styles">
        <Planned count={sourceItemCount(plan, 'typefaces')} /> Typefaces
      </Part>
      <Part checked={form.colors} onChange={(colors) => onChange({ colors })} detail="from the styles">
        <Planned count={sourceItemCount(plan, 'colors')} /> Colors
      </Part>
      <Part checked={form.images} onChange={(images) => onChange({ images })} detail="used by the templates and styles">
        <Planned count={plan?.used.length ?? 0} /> Images
      </Part>
    </fieldset>
  )
}

/** A number that isn't known while the plan is being made. */
const Planned = ({ count }: { readonly count: number }) => <span className="create-pack-planned">{count}</span>

interface PartProperties {
  readonly checked: boolean
  readonly onChange: (checked: boolean) => void
  readonly detail?: string
  readonly children: ReactNode
}

const Part = ({ checked, onChange, detail, children }: PartProperties) => (
  <label className="create-pack-part">
    <input type="checkbox" checked={checked} onChange={({ target }) => onChange(target.checked)} />
    <span>{children}</span>
    <small className="truncate">{detail}</small>
  </label>
)

interface AddStyleProperties {
  readonly styles: readonly StyleSummary[]
  readonly onAdd: (id: string) => void
}

/**
 * Swaps a button for a select in the same place and back again, so only one of them is mounted at
 * a time.
 */
function AddStyle({ styles, onAdd }: AddStyleProperties) {
  const [isChoosing, setIsChoosing] = useState(false)
  const button = useRef<HTMLButtonElement>(null)
  const choose = (id: string) => {
    // React would otherwise render after the handler returns, and the ref would still be empty
    // when focus is set. The flush puts the button back first.
    flushSync(() => {
      setIsChoosing(false)
      if (id) onAdd(id)
    })
    // The select that had the focus is gone, so the keyboard position would be lost without this.
    // If the added style was the last one on offer, the button may be gone too, hence the optional
    // call.
    button.current?.focus()
  }
  if (!isChoosing) {
    return (
      <button ref={button} type="button" className="link-button" onClick={() => setIsChoosing(true)}>
        + Add style…
      </button>
    )
  }
  return (
    <select
      className="field"
      aria-label="Add a style"
      // biome-ignore lint/a11y/noAutofocus: it stands where the person has just pressed
      autoFocus
      value=""
      onChange={({ target }) => choose(target.value)}
    >
      <option value="">Choose a style…</option>
      {styles.map(({ id, name }) => (
        <option key={id} value={id}>
          {name}
        </option>
      ))}
    </select>
  )
}
