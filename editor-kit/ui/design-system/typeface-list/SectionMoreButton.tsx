import { Button } from '../button'
import { Tooltip } from '../tooltip'

interface SectionMoreButtonProps {
  readonly name: string
  readonly onClick: () => void
  readonly moreLabel: string
  /** How many there are in all; not told once it has four digits. */
  readonly total?: number
  readonly tooltipLabel: string
}

/** Leads from the first few of a library's section to all of them. */
export function SectionMoreButton({ name, onClick, moreLabel, total, tooltipLabel }: SectionMoreButtonProps) {
  return (
    <Tooltip label={tooltipLabel}>
      <Button variant="plain" name={name} onClick={onClick}>
        {total === undefined || total > 999 ? moreLabel : `${moreLabel} (${total})`}
      </Button>
    </Tooltip>
  )
}
