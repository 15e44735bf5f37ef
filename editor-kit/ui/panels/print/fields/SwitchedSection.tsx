/*
 * Draws a section with a checkbox in its heading and renders the content only while the section is
 * on. The caller owns the state: a click goes to `setEnabled`, and the look changes once a new
 * `isEnabled` comes in.
 */
import { Checkbox, Tooltip } from 'editor-kit/ui/design-system'
import { InspectorSection } from 'editor-kit/ui/frame'
import { type ReactNode, useId } from 'react'
import styles from './SwitchedSection.module.css'

interface SwitchedSectionProps {
  readonly title: string
  readonly checkboxName: string
  readonly checkboxLabel: string
  readonly isEnabled: boolean
  readonly setEnabled: (isEnabled: boolean) => void
  /** Why it can't be switched on at present. */
  readonly disabledReason?: string
  readonly children?: ReactNode
}

/** A section about something that can be off; what can be set on it shows while it is on. */
export function SwitchedSection({
  title,
  checkboxName,
  checkboxLabel,
  isEnabled,
  setEnabled,
  disabledReason,
  children,
}: SwitchedSectionProps) {
  const contentId = useId()
  // A reason to disable wins over `isEnabled`: the box shows unchecked, though the caller's value
  // is untouched. The content is unmounted then, so local state in it, such as a lock, starts anew
  // when it returns.
  const isOn = isEnabled && disabledReason === undefined
  return (
    <InspectorSection
      title={title}
      showHeaderWhenEmpty
      headingAreaRight={
        <Tooltip label={disabledReason}>
          <span className={styles.switch}>
            <Checkbox
              name={checkboxName}
              label={checkboxLabel}
              hideLabel
              ariaControls={isOn ? contentId : undefined}
              checked={isOn}
              isDisabled={disabledReason !== undefined}
              onChange={setEnabled}
            />
          </span>
        </Tooltip>
      }
    >
      {isOn && <div id={contentId}>{children}</div>}
    </InspectorSection>
  )
}
