import { Button, Field, Icon, SectionRow, StrikeThrough, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { PropertyToggle, PropertyToggleGap } from '../toggles'
import type { ControlProps } from './inspectorFamily'
import styles from './PanelControl.module.css'

export interface PanelControlProps extends ControlProps {
  readonly panelId: string
  /** Given to the panel as it opens. */
  readonly payload?: Readonly<Record<string, unknown>>
  readonly name: string
  /** The name of its button, where that isn't its own. */
  readonly buttonName?: string
  /** An icon's name, or a picture of what the property is. */
  readonly icon: ReactNode
  /** The property's name. */
  readonly label: string
  /** What it is at present, on the row's button. */
  readonly valueLabel: string
  /** What the bar's button is for. */
  readonly description: string
  /** The row's button says that too. */
  readonly describesRow?: boolean
  readonly isActive?: boolean
  /** For a property that can be switched off. */
  readonly toggle?: {
    readonly isEnabled: boolean
    readonly setEnabled: (isEnabled: boolean) => void
    /** What is switched, where that isn't the property as a whole. */
    readonly label?: string
    readonly isDisabled?: boolean
  }
}

/** Opens and closes the panel of a property: a row of the block inspector, or a button of a bar. */
export const PanelControl = observer(function PanelControl(props: PanelControlProps) {
  const { panelId, payload, name, buttonName, icon, label, valueLabel, description, toggle } = props
  const { inBar = false, isDisabled = false, hideLabel = false, onClick } = props
  const { ui } = useEditorSDK()
  const isOff = toggle?.isEnabled === false
  const isActive = props.isActive ?? toggle?.isEnabled ?? false
  const togglePanel = () => {
    if (ui.isPanelInFront(panelId)) ui.closePanel(panelId)
    else ui.openPanel(panelId, { payload })
  }
  if (inBar) {
    return (
      <Tooltip label={description}>
        <Button
          name={buttonName ?? label}
          data-cy={name}
          aria-label={hideLabel ? description : undefined}
          variant={ui.isPanelInFront(panelId) ? 'regular' : 'plain'}
          icon={isOff ? <CrossedOutIcon icon={icon} /> : icon}
          isActive={isActive}
          activeStateStyle="pill"
          isDisabled={isDisabled}
          onClick={() => {
            onClick?.()
            togglePanel()
          }}
        >
          {!hideLabel && label}
        </Button>
      </Tooltip>
    )
  }
  return (
    <SectionRow>
      <Field name={buttonName ?? name} label={label} isDisabled={isDisabled || isOff}>
        <Tooltip label={props.describesRow ? description : undefined}>
          <Field.Control>
            <Button
              className={styles.value}
              data-cy={name}
              icon={icon}
              trailingIcon="@zelvan/ChevronRight"
              isActive={isActive}
              activeStateStyle="pill"
              isDisabled={isDisabled || isOff}
              onClick={togglePanel}
            >
              {valueLabel}
            </Button>
          </Field.Control>
        </Tooltip>
      </Field>
      {toggle ? (
        <PropertyToggle
          label={toggle.label ?? label}
          isEnabled={toggle.isEnabled}
          toggleProperty={(invert) => toggle.setEnabled(invert(toggle.isEnabled))}
          isDisabled={isDisabled || toggle.isDisabled}
          data-cy={`propertyToggle-${name}`}
        />
      ) : (
        <PropertyToggleGap />
      )}
    </SectionRow>
  )
})

const CrossedOutIcon = ({ icon }: { readonly icon: ReactNode }) => (
  <span className={styles.crossedOut}>
    {typeof icon === 'string' ? <Icon icon={icon} /> : icon}
    <StrikeThrough className={styles.cross} />
  </span>
)
