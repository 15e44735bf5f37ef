import { Popover, PopoverContext, type PopoverProps } from 'editor-kit/ui/design-system'
import { type ReactNode, useContext, useLayoutEffect } from 'react'
import type { CustomIconSource } from '../../custom-icon'
import type { BuilderNode } from '../BuilderRenderState'
import { ItemButton, type ItemButtonProps } from './ItemButton'

/** Closes a popover from within its declaration, which is made before the popover is. */
export class PopoverClosing {
  closePopover: (() => void) | undefined
  readonly close = () => this.closePopover?.()
}

interface ItemPopoverProps extends Pick<PopoverProps, 'placement' | 'noContentPadding'> {
  readonly button: Omit<ItemButtonProps, 'trailingIcon'>
  /** A triangle that tells open from closed, unless another icon, or null for none, is given. */
  readonly trailingIcon?: CustomIconSource | null
  readonly closing: PopoverClosing
  /** What was declared inside. Without anything the button is disabled. */
  readonly nodes: readonly BuilderNode[]
  readonly children: ReactNode
}

/** A declared button that opens what was declared inside it. */
export function ItemPopover({
  button,
  trailingIcon,
  closing,
  nodes,
  placement = 'bottom',
  noContentPadding = true,
  children,
}: ItemPopoverProps) {
  return (
    <Popover
      placement={placement}
      noContentPadding={noContentPadding}
      disableFocusTrap={!nodes.some(({ focusable }) => focusable)}
    >
      {(trigger, { isOpen }) => {
        const triangle = isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'
        return (
          <ItemButton
            {...button}
            {...trigger}
            isDisabled={button.isDisabled || nodes.length === 0}
            trailingIcon={trailingIcon === undefined ? triangle : (trailingIcon ?? undefined)}
          />
        )
      }}
      {() => (
        <>
          <ConnectClosing closing={closing} />
          {children}
        </>
      )}
    </Popover>
  )
}

function ConnectClosing({ closing }: { readonly closing: PopoverClosing }) {
  const { closePopover } = useContext(PopoverContext)
  useLayoutEffect(() => {
    closing.closePopover = closePopover
  }, [closing, closePopover])
  return null
}
