/*
 * Shows the checkbox in its fixed states, and one group that can be tried. The fixed ones have no
 * `onChange`, so a press leaves them as drawn. `name` also becomes the `id` of the input, which is
 * why each box here has its own.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Checkbox } from '.'

function Trying() {
  const [pages, setPages] = useState([true, false, true])
  // With [true, false, true] `some` holds and `all` doesn't, so the upper box is mixed. Pressing
  // it asks for true and fills every page; the next press asks for false and clears them all.
  const some = pages.some(Boolean)
  const all = pages.every(Boolean)
  return (
    <div style={{ width: 150 }}>
      <Checkbox
        name="all-pages"
        label="All pages"
        checked={all}
        indeterminate={some && !all}
        onChange={(checked) => setPages(pages.map(() => checked))}
      />
      {pages.map((checked, index) => (
        <Checkbox
          key={index}
          name={`page-${index}`}
          label={`Page ${index + 1}`}
          checked={checked}
          onChange={(next) => setPages(pages.with(index, next))}
        />
      ))}
    </div>
  )
}

export default {
  part: 'Checkbox',
  states: {
    unchecked: <Checkbox name="unchecked" label="Bleed margin" />,
    checked: <Checkbox name="checked" label="Bleed margin" checked />,
    mixed: <Checkbox name="mixed" label="Bleed margin" indeterminate />,
    disabled: <Checkbox name="disabled" label="Bleed margin" isDisabled />,
    'checked, disabled': <Checkbox name="checked-disabled" label="Bleed margin" checked isDisabled />,
    'label on the right': <Checkbox name="right" label="Bleed margin" labelPosition="right" checked />,
    'with icon': <Checkbox name="icon" label="Lock" icon="@zelvan/LockClosed" checked />,
    'without label': <Checkbox name="hidden" label="Bleed margin" hideLabel checked />,
    truncated: (
      <div style={{ width: 110 }}>
        <Checkbox name="truncated" label="Show the bleed margin on every page" truncateLabel />
      </div>
    ),
    'in two lines': (
      <div style={{ width: 130 }}>
        <Checkbox name="lines" label="Show the bleed margin on every page" checked />
      </div>
    ),
    'to try': Trying,
  },
} satisfies Specimens
