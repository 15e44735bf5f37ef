/*
 * Supplies the specimens of the inspector parts: a default export that maps the name of each state
 * to an element. The parts shown take their value from outside, so small wrappers hold it in React
 * state and let the controls respond when they are tried out.
 */
import { Field, NumberField, SectionRow } from 'editor-kit/ui/design-system'
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { SwitchedContent } from './SwitchedContent'
import { AspectLock, PropertyToggle, PropertyToggleGap } from './toggles'
import { ChoiceSelect } from './values'

/**
 * A stand-alone number field for filling rows. Its value is fixed at 120 and onWrite merely
 * returns what was entered, so nothing is stored.
 */
const Length = ({ name }: { readonly name: string }) => (
  <Field name={name} label={name}>
    <NumberField name={name} value={120} unit="px" onWrite={(value) => value} />
  </Field>
)

function Toggle({ withButtonLabel = false }: { readonly withButtonLabel?: boolean }) {
  const [isEnabled, setEnabled] = useState(true)
  return (
    <PropertyToggle
      label="Shadow"
      isEnabled={isEnabled}
      toggleProperty={setEnabled}
      withButtonLabel={withButtonLabel}
    />
  )
}

/**
 * The prop sets just the initial state; the lock can be toggled afterwards. The second row has a
 * gap where the first has the lock, which keeps the two fields equally wide.
 */
function Size({ startsLocked }: { readonly startsLocked: boolean }) {
  const [isLocked, setLocked] = useState(startsLocked)
  return (
    <div style={{ width: 260 }}>
      <SectionRow>
        <Length name="Width" />
        <AspectLock isLocked={isLocked} setIsLocked={setLocked} />
      </SectionRow>
      <SectionRow>
        <Length name="Height" />
        <PropertyToggleGap />
      </SectionRow>
    </div>
  )
}

/**
 * Starts switched off to show the covered content. A press enables it, and nothing in this
 * specimen switches it off again.
 */
function Switched() {
  const [isEnabled, setEnabled] = useState(false)
  return (
    <div style={{ width: 260 }}>
      <SwitchedContent label="Shadow" isEnabled={isEnabled} onEnable={() => setEnabled(true)}>
        <SectionRow>
          <Length name="Distance" />
        </SectionRow>
      </SwitchedContent>
    </div>
  )
}

/**
 * Two groups of options, the first with Thin and Regular, the second with Bold. Each name serves
 * as both value and label.
 */
const weights = [['Thin', 'Regular'], ['Bold']].map((group) => group.map((value) => ({ value, label: value })))

function Choice({ isMixed = false }: { readonly isMixed?: boolean }) {
  // Undefined stands for a mixed value. The first pick replaces it, so the mixed state is seen
  // until then.
  const [value, setValue] = useState<string | undefined>(isMixed ? undefined : 'Regular')
  return <ChoiceSelect value={value} groups={weights} onChange={setValue} />
}

export default {
  part: 'Inspector parts',
  states: {
    toggle: <Toggle />,
    'toggle, labelled': <Toggle withButtonLabel />,
    'sizes, linked': <Size startsLocked />,
    'sizes, free': <Size startsLocked={false} />,
    'switched off': <Switched />,
    choice: <Choice />,
    'choice, mixed': <Choice isMixed />,
  },
} satisfies Specimens
