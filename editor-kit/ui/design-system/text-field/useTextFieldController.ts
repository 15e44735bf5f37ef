/*
 * Runs the text field machine for one element: DOM events and new props go in as machine events,
 * and the requests that come out are carried out on the owner and the element. Writes go their own
 * way because their answer returns to the machine, while the other requests share the executor of
 * all fields. The caller spreads the handlers on the element and shows the returned text.
 */
import type { ChangeEvent, ClipboardEvent, FocusEvent, RefObject } from 'react'
import { useLayoutEffect, useRef } from 'react'
import {
  type CommitMode,
  executeFieldRequests,
  type FieldOwner,
  guardHistoryInput,
  useFieldCommitShortcuts,
  useFieldMachine,
  useMachineSelector,
  writeToOwner,
} from '../field'
import { useKeyboardCommitHandler } from '../keyboard'
import { type TextFieldRequest, textFieldMachine } from './textFieldMachine'

type TextElement = HTMLInputElement | HTMLTextAreaElement

export interface TextFieldControllerProps<Element extends TextElement> extends FieldOwner<string> {
  readonly value?: string
  readonly commitMode?: CommitMode
  /** Without a draft, a new value of the owner's replaces the text also under the person's hands. */
  readonly showValueWhileFocused?: boolean
  /** Makes the text to store at once of what is pasted; null leaves the pasting to the browser. */
  readonly pastedText?: (clipboard: string) => string | null
  readonly elementRef: RefObject<Element | null>
  readonly onFocus?: (event: FocusEvent<Element>) => void
  readonly onBlur?: (event: FocusEvent<Element>) => void
  readonly onPaste?: (event: ClipboardEvent<Element>) => void
}

/**
 * onWrite may return another text to store instead; an answer that isn't a string doesn't count as
 * one.
 */
const isText = (answer: unknown): answer is string => typeof answer === 'string'

/** Ties the machine of a text field to its element and its owner. */
export function useTextFieldController<Element extends TextElement>(props: TextFieldControllerProps<Element>) {
  const { value = '', commitMode = 'confirm', showValueWhileFocused = false, elementRef } = props
  const confirm = commitMode === 'confirm'
  const onKeyboardCommit = useKeyboardCommitHandler(props.onKeyboardCommit)
  // The caller's onBlur runs only after the pending write is settled, so the event is kept until
  // then.
  const blurEvent = useRef<FocusEvent<Element>>(undefined)

  const { actorRef, send } = useFieldMachine(textFieldMachine, {
    input: { confirm, value },
    // Gives a draft its last chance to be written before the field is gone.
    onUnmount: (sendLast) => sendLast({ type: 'field.unmounted' }),
    perform: (request: TextFieldRequest) => {
      if (request.type === 'write') writeToOwner(request.value, props.onWrite, isText, send)
      else
        executeFieldRequests(request, {
          owner: { ...props, onKeyboardCommit, onBlur: () => blurEvent.current && props.onBlur?.(blurEvent.current) },
          element: elementRef.current,
          blurEvent: blurEvent.current as FocusEvent<HTMLInputElement> | undefined,
          send,
        })
    },
  })

  // Sent before the browser paints, so that a new value shows without a flash of the old one.
  useLayoutEffect(
    () => send({ type: 'value.changed', value, confirm, showValueWhileFocused }),
    [send, value, confirm, showValueWhileFocused],
  )
  // Off in immediate mode, where nothing waits for confirmation and Enter in a text area has to
  // stay a line break.
  useFieldCommitShortcuts({
    enabled: confirm,
    elementRef,
    // Asks the machine itself at the time of the key press, since a value from the last render
    // could be out of date.
    isDrafted: () => actorRef.getSnapshot().matches({ draft: 'drafted' }),
    send,
    what: 'text',
  })

  return {
    text: useMachineSelector(actorRef, (snapshot) => snapshot?.context.text ?? ''),
    listenerRef: guardHistoryInput,
    clear: () => send({ type: 'text.cleared' }),
    elementHandlers: {
      onChange: ({ currentTarget }: ChangeEvent<Element>) => send({ type: 'text.typed', text: currentTarget.value }),
      onFocus: (event: FocusEvent<Element>) => {
        send({ type: 'field.focused' })
        props.onFocus?.(event)
      },
      onBlur: (event: FocusEvent<Element>) => {
        // Has to come before send, which can lead to the request that reads it.
        blurEvent.current = event
        send({ type: 'field.blurred' })
      },
      onPaste: (event: ClipboardEvent<Element>) => {
        props.onPaste?.(event)
        // The caller sees the paste first and can take it over by preventing the default.
        if (event.defaultPrevented) return
        const text = props.pastedText?.(event.clipboardData.getData('text/plain'))
        // Without pastedText, or when it gives null, the browser inserts the text and onChange
        // reports it. An empty string is a text and is stored.
        if (typeof text !== 'string') return
        // Otherwise the browser would insert the raw clipboard text as well.
        event.preventDefault()
        send({ type: 'text.pasted', text })
      },
    },
  }
}
