import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, memo, type ReactNode } from 'react'
import { Icon } from '../../icon'
import { Tooltip } from '../../tooltip'
import styles from '../LayerList.module.css'
import { type LayerAppearance, layerDisplayName } from '../rows/LayerRowNode'

/** A press leaves the focus where it is, so that the keys go on from the same row. */
const keepFocus = (event: React.MouseEvent) => event.preventDefault()

interface ToggleProps {
  readonly label: string
  readonly icon: string
  readonly isPressed: boolean
  readonly isTabStop: boolean
  readonly onToggle: (solo: boolean) => void
  readonly 'data-cy': string
}

/** Hides or locks a layer; with Alt held, all others. */
export const LayerToggleButton = memo(function LayerToggleButton({
  label,
  icon,
  isPressed,
  isTabStop,
  onToggle,
  'data-cy': dataCy,
}: ToggleProps) {
  return (
    <Tooltip label={label}>
      <button
        type="button"
        aria-label={label}
        aria-pressed={isPressed}
        tabIndex={isTabStop ? 0 : -1}
        data-cy={dataCy}
        className={classNames(styles.toggle, isPressed && styles.toggleIsActive)}
        onMouseDown={keepFocus}
        onPointerDown={(event) => event.stopPropagation()}
        onClick={(event) => {
          event.stopPropagation()
          onToggle(event.altKey)
        }}
      >
        <Icon icon={icon} />
      </button>
    </Tooltip>
  )
})

interface DisclosureProps {
  readonly label: string
  readonly isExpanded: boolean
  readonly onToggle: () => void
}

export const LayerDisclosure = memo(function LayerDisclosure({ label, isExpanded, onToggle }: DisclosureProps) {
  return (
    <Tooltip label={label}>
      <button
        type="button"
        aria-label={label}
        tabIndex={-1}
        className={styles.disclosure}
        onMouseDown={keepFocus}
        onPointerDown={(event) => event.stopPropagation()}
        onClick={onToggle}
      >
        <Icon icon={isExpanded ? '@zelvan/ChevronDown' : '@zelvan/ChevronRight'} />
      </button>
    </Tooltip>
  )
})

/** Says that a block always stays in front of the others, or behind them. */
export const LayerFixedMarker = ({ fixed, label }: { readonly fixed: 'top' | 'bottom'; readonly label: string }) => (
  <Tooltip label={label}>
    <span role="img" aria-label={label} className={styles.fixedMarker}>
      <Icon icon={fixed === 'top' ? '@zelvan/ArrowUp' : '@zelvan/ArrowDown'} />
    </span>
  </Tooltip>
)

/** What a row's menu opens from, by hand or by the keys of the row. */
export function LayerMenuTrigger({ className, onPointerDown, ...attributes }: ComponentPropsWithRef<'button'>) {
  return (
    <button
      {...attributes}
      type="button"
      aria-haspopup="menu"
      aria-keyshortcuts="Shift+F10"
      data-layer-menu-trigger
      className={classNames(styles.toggle, className)}
      onMouseDown={keepFocus}
      onPointerDown={(event) => {
        event.stopPropagation()
        onPointerDown?.(event)
      }}
    >
      <Icon icon="@zelvan/MoreOptionsHorizontal" />
    </button>
  )
}

export const LayerRowThumbnail = ({ children }: { readonly children?: ReactNode }) => (
  <span className={styles.visual}>
    <span className={styles.frame}>{children}</span>
  </span>
)

/** What goes along with the pointer while a layer is dragged. */
export const LayerGhostContent = ({
  icon,
  ...names
}: Pick<LayerAppearance, 'icon' | 'label' | 'typeLabel' | 'title'>) => (
  <>
    <Icon icon={icon} className={styles.typeIcon} />
    <span className={styles.name}>{layerDisplayName(names)}</span>
  </>
)
