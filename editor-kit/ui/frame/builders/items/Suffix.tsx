/*
 * Chooses between three ways to end a row by looking at which fields the suffix declares: an empty
 * gap, a bare icon, or a button.
 */
import { ConditionalTooltip } from 'editor-kit/ui/design-system'
import { CustomIcon } from '../../custom-icon'
import type { SuffixSpec } from '../itemProps'
import { ItemButton } from './ItemButton'
import styles from './Suffix.module.css'

interface SuffixProps {
  readonly id: string
  readonly suffix: SuffixSpec
  readonly suffixTooltip?: string
}

/** What stands at the end of an input's row. A suffix that says nothing keeps the room of one that does. */
export function Suffix({ id, suffix, suffixTooltip }: SuffixProps) {
  const { icon, tooltip, variant = 'regular', ...button } = suffix
  // Keys count, not values: {} leaves a gap, { icon, tooltip } draws a plain icon, and { icon,
  // onClick } makes a button.
  const fields = Object.keys(suffix)
  if (fields.length === 0) return <span className={styles.emptyGap} />
  if (icon && fields.every((field) => field === 'icon' || field === 'tooltip'))
    return (
      <ConditionalTooltip label={suffixTooltip} showTooltip={Boolean(suffixTooltip)}>
        <span className={styles.block}>
          <CustomIcon customIcon={icon} iconSize="normal" />
        </span>
      </ConditionalTooltip>
    )
  // The suffix's own tooltip is left out of the spread, since suffixTooltip carries the translated
  // text.
  return (
    <ItemButton
      {...button}
      name={`Button-suffix-${id}`}
      icon={icon}
      variant={variant}
      centered
      className={styles.button}
      aria-label={suffixTooltip}
      tooltip={suffixTooltip}
    />
  )
}
