import { DisabledOverlay } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import { useUIEventEmit } from '../interface-events'

interface SwitchedContentProps {
  /** The name of the property that the content is about. */
  readonly label: string
  readonly isEnabled: boolean
  /** Without it a press on the covered content does nothing. */
  readonly onEnable?: () => void
  readonly children?: ReactNode
}

/** The content of a panel whose property can be off: it is covered then, and a press switches the property on, as one undo step. */
export function SwitchedContent({ label, isEnabled, onEnable, children }: SwitchedContentProps) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const enable = () => {
    onEnable?.()
    emit('action.property.update')
  }
  return (
    <DisabledOverlay
      data-cy="disable-overlay"
      isDisabled={!isEnabled}
      onClick={onEnable && enable}
      label={t(isEnabled ? 'input.propertyToggle.disable' : 'input.propertyToggle.enable', { property: label })}
    >
      {children}
    </DisabledOverlay>
  )
}
