import { Panel, PropertyToggle, SwitchedContent } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { ColorPanel } from './ColorPanel'
import type { ColorPropertyState } from './ColorPropertyState'

interface ColorSubInspectorProps {
  readonly title: string
  /** Of what is switched on and off, where that is more than the colour. */
  readonly toggleLabel?: string
  readonly state: ColorPropertyState
  readonly isDisabled?: boolean
  readonly 'data-cy'?: string
}

/** Header and content of a panel for one colour. */
export const ColorSubInspector = observer(function ColorSubInspector({
  title,
  toggleLabel = title,
  state,
  isDisabled = false,
  'data-cy': dataCy = 'color-inspector',
}: ColorSubInspectorProps) {
  const { isPropertyEnabled, setIsPropertyEnabled } = state
  return (
    <>
      <Panel.Header
        action={
          setIsPropertyEnabled && (
            <PropertyToggle
              label={toggleLabel}
              isEnabled={isPropertyEnabled}
              toggleProperty={(invert) => setIsPropertyEnabled(invert(isPropertyEnabled))}
              isDisabled={isDisabled}
              data-cy={`propertyToggle-${dataCy}-panel`}
            />
          )
        }
      >
        <Panel.Title>{title}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {/* The text in work stays marked while one types a colour for it. */}
        <div data-cy="subInspector_scroll_content_wrapper" data-exit-text-edit-mode="false">
          <SwitchedContent
            label={toggleLabel}
            isEnabled={isPropertyEnabled}
            onEnable={isDisabled ? undefined : setIsPropertyEnabled && (() => setIsPropertyEnabled(true))}
          >
            <ColorPanel state={state} isDisabled={isDisabled} />
          </SwitchedContent>
        </div>
      </Panel.Content>
    </>
  )
})
