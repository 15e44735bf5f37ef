/*
 * Draws the trigger button and, while open, mounts either a menu of entries or a free panel in the
 * floating layer. The single state `opened` governs both, and also says at which end of a menu the
 * focus starts. What floats reports back through `surface`: `onDismiss` closes and leaves the
 * focus alone, while `onLeave` closes and hands the focus back to the button.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { classNames } from 'basics/react'
import { type KeyboardEvent, type ReactNode, useEffect, useId, useRef, useState } from 'react'
import type { MenuEntry } from './MenuEntries'
import { MenuLayer } from './MenuLayer'
import { PickerMenu } from './PickerMenu'
import { PickerPanel } from './PickerPanel'
import type { PopoverAlignment } from './placePopover'

interface Trigger {
  /** The trigger's spoken label. */
  readonly label: string
  readonly title?: string
  readonly className?: string
  readonly disabled?: boolean
  readonly align?: PopoverAlignment
  readonly trigger: ReactNode
  readonly chevron?: boolean
  readonly menuLabel: string
  readonly menuClassName?: string
}

/**
 * Exactly one of the two is given. The `undefined` counterparts let both be destructured, and a
 * test of `panel` then tells the type checker that `entries` is there.
 */
type Content =
  | { readonly entries: readonly MenuEntry[]; readonly panel?: undefined }
  /** A free panel in place of a menu; it marks what takes the focus with `data-initial-focus`. */
  | { readonly panel: (close: () => void) => ReactNode; readonly entries?: undefined }

type PickerProperties = Trigger & Content

/** A button that opens a menu, or a panel, over the window. */
export function Picker({
  label,
  title,
  className = 'picker-trigger',
  disabled = false,
  align = 'right',
  trigger,
  chevron = true,
  menuLabel,
  menuClassName,
  entries,
  panel,
}: PickerProperties) {
  const [opened, setOpened] = useState<'fromAbove' | 'fromBelow' | null>(null)
  const button = useRef<HTMLButtonElement>(null)
  const id = useId()

  const close = () => setOpened(null)
  // For endings from inside, by a key or a choice: the element with the focus goes away with the
  // popover, so the button has to take the focus over.
  const closeToTrigger = () => {
    close()
    button.current?.focus()
  }
  // An open popover doesn't close just because its button is disabled. Clearing the state also
  // keeps it from coming back once the button is enabled again.
  useEffect(() => {
    if (disabled) setOpened(null)
  }, [disabled])

  // Enter and Space need no case here, because the browser turns them into a click on the button.
  // Preventing the default keeps the arrows from scrolling the page.
  const openFromKey = (event: KeyboardEvent) => {
    if (opened || disabled || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return
    event.preventDefault()
    setOpened(event.key === 'ArrowUp' ? 'fromBelow' : 'fromAbove')
  }

  const surface = {
    id,
    label: menuLabel,
    className: classNames('plus-menu-popover picker-menu', menuClassName),
    trigger: button,
    align,
    onDismiss: close,
    onLeave: closeToTrigger,
  }
  return (
    <>
      <button
        ref={button}
        type="button"
        className={className}
        aria-label={label}
        title={title}
        disabled={disabled}
        aria-haspopup={panel ? 'dialog' : 'menu'}
        aria-expanded={!!opened}
        aria-controls={opened ? id : undefined}
        onClick={() => setOpened(opened ? null : 'fromAbove')}
        onKeyDown={openFromKey}
      >
        {trigger}
        {chevron && <CaretDownIcon className="picker-chevron" size={10} weight="bold" />}
      </button>
      {opened && (
        <MenuLayer near={button.current}>
          {panel ? (
            <PickerPanel surface={surface}>{panel(closeToTrigger)}</PickerPanel>
          ) : (
            <PickerMenu surface={surface} entries={entries} startsWithLast={opened === 'fromBelow'} />
          )}
        </MenuLayer>
      )}
    </>
  )
}
