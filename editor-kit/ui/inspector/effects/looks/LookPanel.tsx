import { Button } from 'editor-kit/ui/design-system'
import { Panel, PropertyToggle, SwitchedContent } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'

export interface LookPanelProps {
  readonly name: 'adjustments' | 'filter' | 'effect' | 'blur'
  readonly title: string
  /** What the block has of it at present. */
  readonly valueLabel: string
  readonly isOff: boolean
  readonly setEnabled: (isEnabled: boolean) => void
  /** There is nothing to switch, or it isn't allowed. */
  readonly isToggleDisabled: boolean
  readonly isResetDisabled: boolean
  readonly onReset: () => void
  readonly children?: ReactNode
}

/** Header and content of a panel for what lies over a block's picture: it can be switched off for a while, and taken away. */
export function LookPanel(props: LookPanelProps) {
  const { name, title, valueLabel, isOff, setEnabled, isToggleDisabled, isResetDisabled, onReset, children } = props
  const t = useTranslate()
  return (
    <>
      <Panel.Header
        action={
          <>
            <Button
              name="reset"
              data-cy={`reset-${name}-subInspector`}
              aria-label={t('common.reset')}
              variant="plain"
              icon="@zelvan/Reset"
              isDisabled={isResetDisabled}
              onClick={onReset}
            >
              {t('common.reset')}
            </Button>
            <PropertyToggle
              label={valueLabel}
              isEnabled={!isOff}
              toggleProperty={(invert) => setEnabled(invert(!isOff))}
              isDisabled={isToggleDisabled}
              data-cy={`propertyToggle-${name}`}
            />
          </>
        }
      >
        <Panel.Title>{title}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <div data-cy="subInspector_scroll_content_wrapper">
          <SwitchedContent
            label={valueLabel}
            isEnabled={!isOff}
            onEnable={isToggleDisabled ? undefined : () => setEnabled(true)}
          >
            {children}
          </SwitchedContent>
        </div>
      </Panel.Content>
    </>
  )
}
