import { cloneElement, type ReactElement, type Ref, useMemo, useState } from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { trapsAtWork } from './trapStacks'
import { type FocusTrapSetting, useFocusTrap } from './useFocusTrap'

type TrappedElement = ReactElement<{ ref?: Ref<HTMLElement> }>

interface FocusTrapProps extends FocusTrapSetting {
  /** One element that the focus stays inside. */
  readonly children?: TrappedElement
  /** The same for an element that is drawn elsewhere. */
  readonly container?: HTMLElement | null
}

export function FocusTrap({ children, container, ...setting }: FocusTrapProps) {
  return children ? <TrapAround {...setting}>{children}</TrapAround> : <TrapOver {...setting} container={container} />
}

function TrapOver({ container, ...setting }: FocusTrapProps) {
  useFocusTrap(container, setting)
  return null
}

function TrapAround({ children, ...setting }: FocusTrapSetting & { readonly children: TrappedElement }) {
  const [element, setElement] = useState<HTMLElement | null>(null)
  const ownRef = children.props.ref
  const ref = useMemo(() => mergeRefs<HTMLElement>(setElement, ownRef), [ownRef])
  useFocusTrap(element, setting)
  return cloneElement(children, { ref })
}

/** Whether any trap holds the focus: in the editor around an element, or in any of the page. */
FocusTrap.isActive = (within?: Element | null): boolean => trapsAtWork(within).length > 0

/** Lets a function move the focus out of all traps. They stay paused. */
FocusTrap.withFocusEscape = (moveFocus: () => void, within?: Element | null) => {
  for (const trap of trapsAtWork(within)) trap.pause()
  try {
    moveFocus()
  } catch (error) {
    console.error('Error in FocusTrap.withFocusEscape callback:', error)
  }
}
