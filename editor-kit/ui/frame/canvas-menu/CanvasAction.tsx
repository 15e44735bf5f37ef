/*
 * Renders one button of the canvas menu and decides whether its label fits. The decision comes
 * from useRoomForLabels, which measures the element around the button and shares the widest result
 * with the other buttons through CanvasMenuWidthContext. contentOf then turns the children into
 * what is shown for that decision. Escape, pressed while focus is inside the button, hands focus
 * back to the selected element.
 */
import {
  Button,
  type ButtonProps,
  ConditionalTooltip,
  isFocusInside,
  mergeRefs,
  PopoverReferenceContext,
  useContainerSize,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { type MouseEvent, type ReactNode, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useFocusActions } from '../focus'
import { CanvasMenuWidthContext } from './CanvasMenuWidth'

/**
 * A plain node vanishes whole where labels have no room; a function is still called then and can
 * keep part of its content.
 */
type Content = ReactNode | ((state: { readonly showLabel: boolean }) => ReactNode)

interface CanvasActionProps extends Omit<ButtonProps, 'children'> {
  readonly children?: Content
  /** Only shows something, without a button. */
  readonly withoutInput?: boolean
  readonly tooltip?: string
}

const contentOf = (children: Content, showLabel: boolean): ReactNode => {
  if (typeof children === 'function') return children({ showLabel })
  return showLabel ? children : null
}

/** A button of the canvas menu. It keeps its label as long as the whole menu with all labels fits into the editor. */
export function CanvasAction({ ref, children, withoutInput = false, tooltip, onClick, ...props }: CanvasActionProps) {
  const button = useRef<HTMLButtonElement>(null)
  const buttonRef = useMemo(() => mergeRefs<HTMLButtonElement>(button, ref), [ref])
  const showLabel = useRoomForLabels(button)
  const { focusSelectedElement } = useFocusActions()
  // Inside a popover of the menu, the key closes that first.
  const isInPopover = useContext(PopoverReferenceContext).reference !== null
  useKeyboardShortcuts({
    keys: 'Escape',
    description: 'Return focus from this canvas-action button back to the selected canvas element',
    when: () => !isInPopover && isFocusInside(button),
    run: () => focusSelectedElement(),
  })
  if (withoutInput) return contentOf(children, showLabel)

  const hasOnlyIcon = !showLabel && (props.icon || props.trailingIcon) && children
  const hint = tooltip ?? (hasOnlyIcon ? props['aria-label'] : undefined)
  return (
    <ConditionalTooltip label={hint} showTooltip={!!hint}>
      <Button
        variant="plain"
        {...props}
        ref={buttonRef}
        data-ozm-action="canvas-action"
        onClick={
          onClick &&
          ((event: MouseEvent<HTMLButtonElement>) => {
            // Handlers further up don't see the click as it bubbles. Those of the capture phase,
            // such as the menu's own, have already run.
            event.stopPropagation()
            onClick(event)
          })
        }
      >
        {contentOf(children, showLabel)}
      </Button>
    </ConditionalTooltip>
  )
}
CanvasAction.displayName = 'CanvasAction'

function useRoomForLabels(button: { readonly current: HTMLElement | null }): boolean {
  const { initialWidth, setInitialWidth } = useContext(CanvasMenuWidthContext)
  const { width: editorWidth } = useContainerSize()
  const [showLabel, setShowLabel] = useState(true)
  useLayoutEffect(() => {
    const width = button.current?.parentElement?.offsetWidth ?? 0
    // The shared width only grows here. With 600 recorded and an editor 500 wide, the labels go
    // and the row shrinks to perhaps 200; comparing that 200 would bring them back at once, and so
    // on in turns.
    if (width > initialWidth) setInitialWidth(width)
    const widest = Math.max(width, initialWidth)
    if (widest > 0) setShowLabel(widest <= editorWidth)
  }, [button, initialWidth, editorWidth, setInitialWidth])
  return showLabel
}
