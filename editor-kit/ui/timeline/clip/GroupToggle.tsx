/*
 * Draws the button that opens or closes a group's rows; it holds no state itself, so the owner
 * must change isOpen when onToggle is called.
 */
import { Icon, joinLabels, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './Clip.module.css'
import { keepPress } from './keepPress'

interface Props {
  /** Of the group. */
  readonly name: string
  /**
   * Left out, it counts as closed: a right chevron, and the label for expanding.
   */
  readonly isOpen?: boolean
  readonly onToggle: () => void
}

/** Shows the members of a group as rows below it. */
export function GroupToggle({ name, isOpen = false, onToggle }: Props) {
  const t = useTranslate()
  // This text is the tooltip, and joined with the group's name it is also the accessible label.
  const label = t(`component.timeline.group.${isOpen ? 'collapse' : 'expand'}`)
  return (
    <Tooltip label={label}>
      <button
        type="button"
        data-cy="clip-group-toggle"
        className={styles.groupToggle}
        aria-label={joinLabels(label, name)}
        aria-expanded={isOpen}
        ref={keepPress}
        // Leaves the focus where it is.
        onMouseDown={(event) => event.preventDefault()}
        onClick={onToggle}
      >
        <Icon icon={isOpen ? '@zelvan/ChevronDown' : '@zelvan/ChevronRight'} />
      </button>
    </Tooltip>
  )
}
