/*
 * Shows a row of buttons that lay a text along a ready-made curve or along none. A click hands the
 * SVG path to the engine, and the active button is found by comparing the engine's path with those
 * in the list. The circle ends at x 60.01 instead of at its start, 60, because an SVG arc whose
 * two ends coincide isn't drawn.
 */
import { Button, ButtonGroup, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUIEventEmit } from '../../interface-events'
import { type BlockRowProps, followsDesign } from '../family'

/** Paths in the curve's own coordinates. */
export const textPathCurves = [
  { id: 'none', label: 'property.textOnPath.none', icon: '@zelvan/None', path: null },
  {
    id: 'circle',
    label: 'property.textOnPath.curve.circle',
    icon: '@zelvan/PathCircle',
    path: 'M 60,119.5 A 59.5,59.5 0 1,1 60.01,119.5 Z',
  },
  {
    id: 'arch',
    label: 'property.textOnPath.curve.arch',
    icon: '@zelvan/PathArch',
    path: 'M 0,60 A 60,60 0 0,1 120,60',
  },
  {
    id: 'wave',
    label: 'property.textOnPath.curve.wave',
    icon: '@zelvan/PathWave',
    path: 'M0 12.0918C12.9043 -2.97537 37.6076 -5.05242 54.3124 12.0918C71.0172 29.236 97.392 29.0683 110.711 12.0918',
  },
  {
    id: 'elevate',
    label: 'property.textOnPath.curve.elevate',
    icon: '@zelvan/PathElevate',
    path: 'M0 118.777C0 118.777 0.99638 97.3573 16.1221 83.5172C25.5824 74.8611 44.53 59.7505 82.2446 59.3886C119.959 59.0267 144.113 42.2993 155.245 27.5426C166.378 12.7859 164.49 0 164.49 0',
  },
] as const

/** The usual curves that a text can run along. */
export const TextPathCurvePresets = followsDesign<BlockRowProps>(function TextPathCurvePresets({
  engine,
  block,
  isDisabled,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  // An empty answer becomes null, so that it equals the path of `none`. The comparison is by exact
  // text: the same curve written differently leaves all the buttons inactive.
  const current = engine.block.getTextOnPath(block) || null
  return (
    <ButtonGroup>
      {textPathCurves.map(({ id, label, icon, path }) => (
        <Tooltip key={id} label={t(label)}>
          <Button
            name={`curve-${id}`}
            aria-label={t(label)}
            icon={icon}
            centered
            isActive={current === path}
            isDisabled={isDisabled}
            onClick={() => {
              // For `none` this passes null.
              engine.block.setTextOnPath(block, path)
              emit('action.property.update')
            }}
          />
        </Tooltip>
      ))}
    </ButtonGroup>
  )
})
