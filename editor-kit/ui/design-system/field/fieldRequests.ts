import type { FocusEvent } from 'react'
import { isDocumentFocusIdle, type KeyboardCommitHandler } from '../keyboard'

/** With `confirm` a typed value is stored when the person confirms or leaves the field, with `immediate` at every keystroke. */
export type CommitMode = 'confirm' | 'immediate'

/** What was stored, or nothing for just what was asked. */
// biome-ignore lint/suspicious/noConfusingVoidType: most owners return nothing at all.
export type OwnerAnswer<Value> = Value | null | undefined | void

/** Whoever holds the value that a field shows, and stores what the person makes of it. */
export interface FieldOwner<Value, Answer = Value> {
  /** Stores the value. Throws if it can't. */
  readonly onWrite: (value: Value) => OwnerAnswer<Answer>
  readonly onDraftChange?: (value: Value) => void
  readonly onCommit?: (value: Value) => void
  /** Without it the handler of the surroundings is used; with null there is none. */
  readonly onKeyboardCommit?: KeyboardCommitHandler | null
  /** One or more writes belong together and are over: the place to close an undo step. */
  readonly onChangeEnd?: (value: Value) => void
  readonly onEditEnd?: () => void
}

/**
 * What a field's machine wants done. It never calls the owner itself, since the owner's answer would reach it in the middle of a
 * transition.
 */
export type FieldRequest<Value, Event> =
  | { readonly type: 'draftChange'; readonly value: Value }
  | { readonly type: 'commit'; readonly value: Value }
  | { readonly type: 'keyboardCommit'; readonly key: 'Enter' | 'Escape' }
  | { readonly type: 'changeEnd'; readonly value: Value }
  | { readonly type: 'editEnd' }
  | { readonly type: 'callerBlur' }
  | { readonly type: 'blurElement' }
  | { readonly type: 'refocusIfBody' }
  /** Goes on with this event once everything asked for before it is done. */
  | { readonly type: 'then'; readonly event: Event }

interface FieldSurroundings<Value, Event> {
  readonly owner: Omit<FieldOwner<Value>, 'onWrite'> & {
    readonly onBlur?: (event: FocusEvent<HTMLInputElement>) => void
  }
  readonly element: HTMLElement | null
  readonly blurEvent: FocusEvent<HTMLInputElement> | undefined
  readonly send: (event: Event) => void
}

export function executeFieldRequests<Value, Event>(
  request: FieldRequest<Value, Event>,
  { owner, element, blurEvent, send }: FieldSurroundings<Value, Event>,
): void {
  switch (request.type) {
    case 'draftChange':
      owner.onDraftChange?.(request.value)
      break
    case 'commit':
      owner.onCommit?.(request.value)
      break
    case 'keyboardCommit':
      owner.onKeyboardCommit?.(request.key)
      break
    case 'changeEnd':
      owner.onChangeEnd?.(request.value)
      break
    case 'editEnd':
      owner.onEditEnd?.()
      break
    case 'callerBlur':
      if (blurEvent) owner.onBlur?.(blurEvent)
      break
    case 'blurElement':
      element?.blur()
      break
    case 'refocusIfBody':
      if (element && isDocumentFocusIdle(element.ownerDocument)) element.focus()
      break
    case 'then':
      send(request.event)
      break
    default:
      throw new Error(`Unknown request ${JSON.stringify(request satisfies never)}`)
  }
}
