/*
 * Connects one place of the effect stack to a LookPanel, turning the state of its effect into the
 * panel's switches. Removing is left to the caller through onRemove.
 */
import { type BlockSubject, followsDesign } from 'editor-kit/ui/frame'
import type { ReactNode } from 'react'
import type { EffectSlot } from '../stack/effectSlots'
import { LookPanel, type LookPanelProps } from './LookPanel'

interface StackedLookPanelProps extends BlockSubject, Pick<LookPanelProps, 'name' | 'title' | 'valueLabel'> {
  readonly slot: EffectSlot
  readonly scope: string
  readonly onRemove: () => void
  readonly children?: ReactNode
}

/** The panel of one place for an effect or a filter: resetting takes away what is there. */
export const StackedLookPanel = followsDesign<StackedLookPanelProps>(function StackedLookPanel(props) {
  const { engine, block, slot, scope, onRemove, ...panel } = props
  const api = engine.block
  const effect = slot.effectId
  // An empty place doesn't count as off, since it has no effect to ask about.
  const isOff = effect !== undefined && !api.isEffectEnabled(effect)
  // Blocks both switch and reset; an effect that is merely off can be switched on again, but not
  // reset.
  const isFixed = effect === undefined || !api.isAllowedByScope(block, scope)
  return (
    <LookPanel
      {...panel}
      isOff={isOff}
      setEnabled={(isEnabled) => effect !== undefined && api.setEffectEnabled(effect, isEnabled)}
      isToggleDisabled={isFixed}
      isResetDisabled={isFixed || isOff}
      onReset={onRemove}
    />
  )
})
