/*
 * Draws the row below a prompt: a button for adding and, if there are items, a strip of
 * thumbnails. It keeps no list of its own; presses only call the owner's callbacks, and the row
 * changes when the owner hands in other items. Which callbacks an item carries decides whether it
 * can be opened or removed.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import { Button } from '../button'
import { Icon } from '../icon'
import { useScrollFadeMarkers } from '../scroll-fade'
import { ConditionalTooltip, Tooltip } from '../tooltip'
import styles from './PromptField.module.css'

export interface PromptAttachment {
  /**
   * Serves as the React key and as part of the button names, so it must be unique among the items.
   */
  readonly id: string
  readonly thumbnailUri: string
  readonly label?: string
  readonly isHighlighted: boolean
  /** Only proposed: it doesn't count, and can't be removed. */
  readonly isSuggested: boolean
  /**
   * Without it the thumbnail is a plain image instead of a button.
   */
  readonly onClick?: () => void
  /**
   * Needed together with onRemove. The remove button shows only an icon and takes its name from
   * here, so without this text it isn't drawn.
   */
  readonly removeLabel?: string
  readonly onRemove?: () => void
}

export interface PromptAttachments {
  readonly items: readonly PromptAttachment[]
  readonly label: string
  readonly addLabel: string
  readonly addIcon?: ReactNode
  readonly onAdd: () => void
  /**
   * Without it there is no limit.
   */
  readonly maxCount?: number
}

interface PromptFieldAttachmentsProps {
  readonly name: string
  readonly attachments: PromptAttachments
  readonly isDisabled?: boolean
}

/** The pictures that go with a prompt. */
export function PromptFieldAttachments({
  name,
  attachments: { items, label, addLabel, addIcon = '@zelvan/Image', onAdd, maxCount = Number.POSITIVE_INFINITY },
  isDisabled = false,
}: PromptFieldAttachmentsProps) {
  const scrollFade = useScrollFadeMarkers('inline')
  // With a maxCount of 3, three items of which one is suggested count as two, so adding stays
  // possible. The limit only disables the button; items beyond it are still drawn.
  const isFull = items.filter(({ isSuggested }) => !isSuggested).length >= maxCount
  return (
    <div className={styles.attachmentRow}>
      <ConditionalTooltip label={addLabel} showTooltip>
        <Button
          name={`${name}-add`}
          className={styles.add}
          icon={addIcon}
          aria-label={addLabel}
          isDisabled={isDisabled || isFull}
          onClick={onAdd}
        />
      </ConditionalTooltip>
      {items.length > 0 && (
        // biome-ignore lint/a11y/useSemanticElements: a fieldset would have a frame and no fades.
        <div ref={scrollFade} role="group" aria-label={label} className={styles.strip}>
          {items.map((item) => (
            <PromptFieldAttachment key={item.id} name={name} attachment={item} />
          ))}
        </div>
      )}
    </div>
  )
}

interface PromptFieldAttachmentProps {
  readonly name: string
  readonly attachment: PromptAttachment
}

function PromptFieldAttachment({ name, attachment }: PromptFieldAttachmentProps) {
  const { id, thumbnailUri, label, isHighlighted, isSuggested, onClick, removeLabel, onRemove } = attachment
  // Made once, to stand either inside a button or alone. Using undefined instead of false leaves
  // aria-current off the pictures that aren't highlighted.
  const picture = (
    <img
      src={thumbnailUri}
      alt={label ?? ''}
      draggable={false}
      aria-current={isHighlighted || undefined}
      className={classNames(styles.thumbnail, isHighlighted && styles.highlighted)}
    />
  )
  // For the field prompt and the id a, this gives prompt-attachment-a, and the next line
  // prompt-remove-a.
  const openName = `${name}-attachment-${id}`
  const removeName = `${name}-remove-${id}`
  // Both buttons in here have the type button, so a press doesn't submit a form around the field.
  return (
    <div className={classNames(styles.item, isSuggested && styles.suggested)}>
      {onClick ? (
        <ConditionalTooltip label={label} showTooltip={Boolean(label)}>
          <button type="button" name={openName} data-cy={openName} className={styles.thumbButton} onClick={onClick}>
            {picture}
          </button>
        </ConditionalTooltip>
      ) : (
        picture
      )}
      {!isSuggested && onRemove && removeLabel && (
        <Tooltip label={removeLabel}>
          <button
            type="button"
            name={removeName}
            data-cy={removeName}
            aria-label={removeLabel}
            className={styles.remove}
            onClick={onRemove}
          >
            <Icon icon="@zelvan/Cross" width={12} height={12} />
          </button>
        </Tooltip>
      )}
    </div>
  )
}
