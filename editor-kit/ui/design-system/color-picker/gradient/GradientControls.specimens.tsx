/*
 * Shows the gradient controls in their typical states, each with an owner that really keeps what
 * is changed. `Gradient` holds the stops, the active stop and the control points, and hands them
 * back to the controls after a change. The browser test uses the same owner and listens through
 * `onStopsChange`.
 */
import {
  findNearestNamedColor,
  type GradientStop,
  gradientControlPointsFromAngle,
  parseHexColor,
} from 'editor-kit/ui/design-rules'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { GradientControls, type GradientControlsProps } from './GradientControls'

/**
 * Ids come from the order of the arguments, `own-0`, `own-1` and so on, so they are the same on
 * each call and unique only within one gradient.
 */
export const stopsOf = (...stops: readonly (readonly [place: number, hex: string])[]): GradientStop[] =>
  stops.map(([stop, hex], index) => ({ id: `own-${index}`, stop, color: parseHexColor(hex) }))

/**
 * The remaining props are spread last and so win over the ones set here. `onStopsChange` is taken
 * out of them, or it would replace the handler that keeps the stops.
 */
export function Gradient({
  stops: first,
  active = 0,
  hasAngle = true,
  onStopsChange,
  ...props
}: Partial<GradientControlsProps> & { stops: readonly GradientStop[]; active?: number; hasAngle?: boolean }) {
  const t = useTranslate()
  // Only the first stops count; passing others later changes nothing.
  const [stops, setStops] = useState(first)
  // `active` is an index into the first stops. One out of range leaves no stop active.
  const [activeStopId, setActive] = useState(first[active]?.id)
  const [points, setPoints] = useState(gradientControlPointsFromAngle(90))
  return (
    <div style={{ width: 'calc(66 * var(--ozm-scale-base))' }}>
      <GradientControls
        stops={stops}
        onStopsChange={(changed, change) => {
          setStops(changed)
          onStopsChange?.(changed, change)
        }}
        activeStopId={activeStopId}
        onActiveStopChange={setActive}
        controlPoints={hasAngle ? points : undefined}
        onControlPointsChange={setPoints}
        labels={{
          angleLabel: t('input.gradient.gradientAngle'),
          rotateLabel: t('input.gradient.rotate'),
          flipLabel: t('input.gradient.flip'),
          addStopLabel: t('input.gradient.addStop'),
          deleteStopLabel: t('input.gradient.deleteStop'),
        }}
        getStopAriaLabel={({ index, total, color }) =>
          `Stop ${index + 1} of ${total}: ${findNearestNamedColor(color).name}`
        }
        {...props}
      />
    </div>
  )
}

const sunset = stopsOf(
  [0, '#2b1055'],
  [0.22, '#7b2ff7'],
  [0.45, '#f107a3'],
  [0.64, '#ff5f6d'],
  [0.82, '#ffc371'],
  [1, '#fff6d5'],
)

export default {
  part: 'GradientControls',
  states: {
    'two stops': <Gradient stops={stopsOf([0, '#3355ff'], [1, '#ffffff'])} />,
    'six stops': <Gradient stops={sunset} active={2} />,
    'see-through': <Gradient stops={stopsOf([0, '#ff5f6d00'], [0.6, '#ff5f6d'], [1, '#ff5f6d40'])} active={1} />,
    'without an angle': <Gradient stops={sunset} hasAngle={false} />,
    'no room beside the active': <Gradient stops={stopsOf([0.9, '#000'], [0.95, '#f00'], [1, '#fff'])} active={1} />,
    disabled: <Gradient stops={sunset} isDisabled />,
  },
} satisfies Specimens
