import { isNumber } from 'basics/numbers'
import { type FocusEvent, type FocusEventHandler, type RefObject, useLayoutEffect, useRef } from 'react'
import {
  type CommitMode,
  executeFieldRequests,
  type FieldOwner,
  type OwnerAnswer,
  useFieldCommitShortcuts,
  useFieldMachine,
  useMachineSelector,
  writeToSlowOwner,
} from '../../field'
import { useKeyboardCommitHandler } from '../../keyboard'
import { type NumberFieldRequest, showsPlaceholder } from './numberEdit'
import { numberFieldMachine } from './numberFieldMachine'
import type { ResolvedNumberSpec } from './numberSpec'

/** Number fields may take their time: the stored number can come as a promise. */
export interface NumberFieldOwner extends FieldOwner<number, number | Promise<OwnerAnswer<number>>> {
  readonly value?: number | null
  readonly commitMode?: CommitMode
  readonly inputRef: RefObject<HTMLInputElement | null>
  readonly isDisabled?: boolean
  readonly placeholder?: string
  readonly onStepped?: (text: string) => void
}

/** Runs the machine of a number field: tells it what its owner changes, and does for the owner and the input what it asks for. */
export function useNumberFieldMachine(owner: NumberFieldOwner, spec: ResolvedNumberSpec) {
  const { commitMode = 'confirm', inputRef, isDisabled = false } = owner
  const value = owner.value ?? undefined
  const confirm = commitMode === 'confirm'
  const hasPlaceholder = owner.placeholder !== undefined
  const state = { spec, confirm, value, disabled: isDisabled, hasPlaceholder }
  const onKeyboardCommit = useKeyboardCommitHandler(owner.onKeyboardCommit)
  const lastBlur = useRef<{
    readonly event: FocusEvent<HTMLInputElement>
    readonly onBlur: FocusEventHandler<HTMLInputElement> | undefined
  }>(undefined)

  const { actorRef, send } = useFieldMachine(numberFieldMachine, {
    input: state,
    settled: { type: 'requests.settled' },
    onUnmount: (sendLast) => sendLast({ type: 'field.unmounted' }),
    perform: (request: NumberFieldRequest) => {
      if (request.type === 'stepShown') tellStep()
      else if (request.type === 'write')
        writeToSlowOwner(request.value, owner.onWrite, isNumber, send, () => actorRef.getSnapshot().context.edits)
      else
        executeFieldRequests(request, {
          owner: { ...owner, onKeyboardCommit, onBlur: lastBlur.current?.onBlur },
          element: inputRef.current,
          blurEvent: lastBlur.current?.event,
          send,
        })
    },
  })
  const tellStep = () => owner.onStepped?.(actorRef.getSnapshot().context.text)

  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the parts of the state, which is made anew with each render.
  useLayoutEffect(
    () => send({ type: 'props.synced', ...state }),
    [send, value, spec, confirm, isDisabled, hasPlaceholder],
  )
  const text = useMachineSelector(actorRef, (snapshot) => snapshot?.context.text ?? '')
  const isDrafted = useMachineSelector(actorRef, (snapshot) => snapshot?.matches({ draft: 'drafted' }) ?? false)

  useFieldCommitShortcuts({
    enabled: confirm,
    elementRef: inputRef,
    isDrafted: () => actorRef.getSnapshot().matches({ draft: 'drafted' }),
    send,
    what: 'value',
  })

  return {
    send,
    text,
    isDrafted,
    showsPlaceholder: showsPlaceholder({ hasPlaceholder, value, text }),
    tellStep,
    /** @param onBlur Is called once the machine has decided what becomes of the text. */
    blur: (event: FocusEvent<HTMLInputElement>, onBlur: FocusEventHandler<HTMLInputElement> | undefined) => {
      lastBlur.current = { event, onBlur }
      send({ type: 'field.blurred', text: event.currentTarget.value })
    },
  }
}
