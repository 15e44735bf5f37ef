/*
 * Shows SidesInput in three states: plain, with usual values to pick from, and disabled with a
 * reason.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { marginSteps, SidesInput, sameOnAllSides } from '.'

interface Props {
  readonly options?: readonly number[]
  readonly disabledReason?: string
}

/**
 * Keeps the sides in state, so that each specimen can be edited by itself. All sides start at 3,
 * which is also among the usual values.
 */
function Sides(props: Props) {
  const [sides, setSides] = useState(sameOnAllSides(3))
  return (
    <div style={{ width: 260 }}>
      <SidesInput
        {...props}
        {...marginSteps('Millimeter')}
        name="bleed"
        sides={sides}
        labels="input.sides"
        tooltips="input.bleed"
        lockLabel="input.bleed.lock"
        onChange={(next) => {
          // The new sides are both stored and returned, so this specimen accepts them unchanged.
          setSides(next)
          return next
        }}
        onRelease={() => {}}
      />
    </div>
  )
}

export default {
  part: 'Margins of pages',
  states: {
    stepped: <Sides />,
    'with usual values': <Sides options={[0, 3, 5]} />,
    fixed: <Sides disabledReason="The bleed follows the size of the page" />,
  },
} satisfies Specimens
