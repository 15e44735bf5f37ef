/*
 * Offers the fill modes as a group of buttons with icons, drawn from one table. The chosen mode
 * lives with the owner, and a press hands over the new one.
 */
import type { FillMode } from 'editor-kit/ui/design-rules'
import { Button } from '../../button'
import { SegmentedGroup } from '../../groups'
import { SectionRow } from '../../section'
import { Tooltip } from '../../tooltip'

type ModeKey = Lowercase<FillMode>

interface ColorModeSelectProps {
  readonly mode: FillMode
  readonly setMode: (mode: FillMode) => void
  /**
   * Two texts for each mode: `linear` is the tooltip, `linearDescription` the accessible name.
   */
  readonly labels: Readonly<Record<ModeKey | `${ModeKey}Description`, string>>
  readonly isDisabled?: boolean
  readonly onCommit?: () => void
}

/**
 * Mode, label key and icon, in the order of the buttons. Without `as const` the keys would be
 * plain strings, and the lookups in `labels` would no longer type-check.
 */
const modes = [
  ['Solid', 'solid', '@zelvan/ColorSolid'],
  ['Linear', 'linear', '@zelvan/ColorGradientLinear'],
  ['Radial', 'radial', '@zelvan/ColorGradientRadial'],
  ['Conical', 'conical', '@zelvan/ColorGradientAngular'],
] as const

/** One colour, or a gradient of some kind. */
export const ColorModeSelect = ({ mode, setMode, labels, isDisabled = false, onCommit }: ColorModeSelectProps) => (
  <SectionRow>
    <SegmentedGroup equalWidth>
      {modes.map(([choice, key, icon]) => (
        <Tooltip key={choice} label={labels[key]}>
          <Button
            name={`fillType-${key}`}
            aria-label={labels[`${key}Description`]}
            icon={icon}
            centered
            isActive={choice === mode}
            isDisabled={isDisabled}
            onClick={() => {
              // The mode is set before the commit, so that the commit can cover it.
              setMode(choice)
              onCommit?.()
            }}
          />
        </Tooltip>
      ))}
    </SegmentedGroup>
  </SectionRow>
)
ColorModeSelect.displayName = 'designsystem/ColorModeSelect'
