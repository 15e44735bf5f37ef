import type { FieldRequest } from '../../field'
import type { LateWriteAnswer, WriteAnswer } from '../../field/writeToOwner'
import { clampToRange, type ResolvedNumberSpec, type StepDirection, sameFloat32, stepNumber } from './numberSpec'
import { formatNumber, isNumberText, numberOf } from './numberText'

// The rules of editing a number, as plain steps from one state of the field to the next.

type Value = number | undefined

/** What the owner gives to the field. */
export interface NumberFieldInput {
  readonly spec: ResolvedNumberSpec
  readonly confirm: boolean
  readonly value: Value
  readonly disabled?: boolean
  readonly hasPlaceholder?: boolean
}

export interface NumberEdit extends Required<NumberFieldInput> {
  readonly text: string
  /** The text as it stood when everything was last done. */
  readonly shown: string
  /** What Enter, or an unfinished text, goes back to. */
  readonly committed: Value
  readonly draft: Value
  /** The last value written since the owner was told of a change's end, or null. */
  readonly written: number | null
  /** The newest value known to be stored. */
  readonly latest: Value
  /** Where steps start from. */
  readonly cursor: Value
  readonly lastValid: Value
  /** Grows with every edit and answer, so that a late answer can be told to be stale. */
  readonly edits: number
  readonly pending: { readonly requested: number; readonly reason: WriteReason } | null
  readonly pressDirection: StepDirection
}

/** What led to a write, and so what its answer leads to. */
type WriteReason =
  | { readonly kind: 'typing' | 'blur' | 'unmount' }
  | { readonly kind: 'keyboard'; readonly key: 'Enter' }
  /** With `release` the step is a change of its own. */
  | { readonly kind: 'step'; readonly release: boolean }
  | { readonly kind: 'pick'; readonly value: number }

export type NumberFieldEvent =
  | ({ readonly type: 'props.synced' } & Required<NumberFieldInput>)
  | { readonly type: 'field.focused' | 'field.unmounted' | 'draft.discarded' | 'requests.settled' }
  | { readonly type: 'field.blurred' | 'text.typed'; readonly text: string }
  | { readonly type: 'enter.pressed' | 'escape.pressed' }
  | { readonly type: 'step.requested'; readonly direction: StepDirection; readonly stops: number }
  | { readonly type: 'stepper.pressed' | 'stepper.activated'; readonly direction: StepDirection }
  | { readonly type: 'stepper.released' }
  | { readonly type: 'value.picked'; readonly value: number }
  | WriteAnswer<number>
  | LateWriteAnswer<number>
  | InnerEvent

/** What the machine tells itself. */
type InnerEvent =
  | { readonly type: 'value.changed'; readonly value: Value }
  | { readonly type: 'spec.changed'; readonly spec: ResolvedNumberSpec; readonly confirm: boolean }
  | { readonly type: 'text.invalidated' | 'draft.cleared' | 'edit.touched' | 'edit.untouched' | 'press.refused' }
  | {
      readonly type: 'write.requested'
      readonly value: number
      readonly reason: WriteReason
      readonly clamped: boolean
    }
  | { readonly type: 'write.skipped'; readonly reason: WriteReason }
  | { readonly type: 'continue.blurRelease'; readonly text: string }
  | { readonly type: 'continue.blurFinish' | 'continue.keyboardLeave' | 'continue.keyboardRelease' }

export type NumberFieldRequest =
  | FieldRequest<number, NumberFieldEvent>
  | { readonly type: 'write'; readonly value: number }
  | { readonly type: 'stepShown' }

/** What a step changes, what it tells the other parts of the machine, and what it wants done outside. */
export interface Outcome {
  readonly set?: Partial<NumberEdit>
  readonly raise?: readonly InnerEvent[]
  readonly ask?: readonly NumberFieldRequest[]
}

type Given<Type extends NumberFieldEvent['type']> = Extract<NumberFieldEvent, { readonly type: Type }>

export function beginNumberEdit({
  spec,
  confirm,
  value,
  disabled = false,
  hasPlaceholder = false,
}: NumberFieldInput): NumberEdit {
  const text = formatNumber(value, spec)
  return {
    spec,
    confirm,
    value,
    disabled,
    hasPlaceholder,
    text,
    shown: text,
    committed: value,
    draft: undefined,
    written: null,
    latest: value,
    cursor: numberOf(text) ?? value,
    lastValid: numberOf(text),
    edits: 0,
    pending: null,
    pressDirection: 1,
  }
}

export const valueTyped = ({ committed }: NumberEdit, text: string): Value => numberOf(text) ?? committed

/** Emptied or unfinished, while the value has become another one outside. */
export const isEmptiedOverOutside = ({ text, value, draft }: NumberEdit): boolean =>
  !isNumberText(text) && value !== draft

export const showsPlaceholder = ({
  hasPlaceholder,
  value,
  text,
}: Pick<NumberEdit, 'hasPlaceholder' | 'value' | 'text'>): boolean =>
  hasPlaceholder && value === undefined && text === ''

export const canStep = ({ cursor, spec }: NumberEdit, direction: StepDirection): boolean =>
  stepNumber(cursor, direction, 1, spec) !== undefined

/** Has the machine go on with this once all that was asked for before it is done. */
export const goOn = (event: InnerEvent): NumberFieldRequest => ({ type: 'then', event })

const showing = ({ spec }: NumberEdit, value: Value) => ({ text: formatNumber(value, spec), committed: value })

const commit = (value: Value): readonly NumberFieldRequest[] => (value === undefined ? [] : [{ type: 'commit', value }])

export function requestWrite(value: Value, reason: WriteReason, clamped = true): Outcome {
  return {
    raise: [
      value === undefined ? { type: 'write.skipped', reason } : { type: 'write.requested', value, reason, clamped },
    ],
  }
}

// Typing

export const storeText = ({ edits }: NumberEdit, text: string) => ({ text, edits: edits + 1 })

export function draftTyped(edit: NumberEdit, { text }: Given<'text.typed'>): Outcome {
  const draft = valueTyped(edit, text)
  return {
    set: { ...storeText(edit, text), draft },
    raise: [{ type: 'edit.touched' }],
    ask: draft === undefined ? [] : [{ type: 'draftChange', value: draft }],
  }
}

export const writeTyped = (edit: NumberEdit, { text }: Given<'text.typed'>): Outcome => ({
  set: storeText(edit, text),
  ...requestWrite(valueTyped(edit, text), { kind: 'typing' }),
})

// Back to what the owner has

const forNothing = (value: Value) => (value === undefined ? { cursor: undefined } : {})

export const reformat = ({ value, spec }: NumberEdit) => ({ text: formatNumber(value, spec), ...forNothing(value) })

export const revert = (edit: NumberEdit) => ({ ...showing(edit, edit.value), ...forNothing(edit.value) })

/** What a field that writes at every keystroke shows when it is left. */
export function restoreText({ value, lastValid, spec }: NumberEdit, left: string) {
  const restored = isNumberText(left) ? value : value === undefined ? undefined : lastValid
  return { text: formatNumber(restored, spec), ...forNothing(value) }
}

// Steps

export function stepBy(edit: NumberEdit, direction: StepDirection, stops: number, release = false): Outcome {
  const next = stepNumber(edit.cursor, direction, stops, edit.spec)
  if (next === undefined) return {}
  return {
    set: { cursor: next, text: formatNumber(next, edit.spec) },
    ...requestWrite(next, { kind: 'step', release }),
  }
}

// The owner's value, limits and state

export function syncProps(
  before: NumberEdit,
  { value, spec, confirm, disabled, hasPlaceholder }: Given<'props.synced'>,
): Outcome {
  const hasNewMode = confirm !== before.confirm
  const hasNewValue = !Object.is(value, before.value)
  const isOutdated =
    hasNewValue || hasNewMode || spec.precision !== before.spec.precision || spec.hasStepper !== before.spec.hasStepper
  return {
    set: { disabled, hasPlaceholder },
    raise: [
      ...(spec !== before.spec || hasNewMode ? [{ type: 'spec.changed', spec, confirm } as const] : []),
      ...(hasNewValue ? [{ type: 'value.changed', value } as const] : []),
      ...(isOutdated ? [{ type: 'text.invalidated' } as const] : []),
    ],
  }
}

/** A draft goes on from the value it was begun over. */
export const receiveValue = ({ edits, confirm, committed }: NumberEdit, value: Value, isDrafted: boolean) => ({
  value,
  latest: value,
  edits: edits + 1,
  committed: confirm && isDrafted ? committed : value,
})

export function followShownText({ text }: NumberEdit): Partial<NumberEdit> {
  const shown = numberOf(text)
  return shown === undefined ? { shown: text } : { shown: text, lastValid: shown, cursor: shown }
}

// Writes

/** Tells the owner that a change is over, if there was one. */
export function endChange({ written }: NumberEdit, at: Value): Outcome {
  return written === null ? {} : { set: { written: null }, ask: [{ type: 'changeEnd', value: at ?? written }] }
}

export function startWrite({ spec }: NumberEdit, { value, reason, clamped }: Given<'write.requested'>): Outcome {
  const requested = clamped ? clampToRange(value, spec) : value
  return {
    set: { written: requested, latest: requested, pending: { requested, reason } },
    ask: [{ type: 'write', value: requested }],
  }
}

/** `stored` is what the owner answered; without it the answer is still to come, and the field goes on as if all went well. */
export function answerWrite(before: NumberEdit, stored: Value): Outcome {
  if (!before.pending) return {}
  const { requested, reason } = before.pending
  const answer = stored ?? requested
  const answered = {
    pending: null,
    edits: before.edits + 1,
    latest: stored ?? before.latest,
    written: before.written === null ? null : answer,
  }
  const { set, ...led } = applyWriteAnswer({ ...before, ...answered }, answer, reason)
  return { set: { ...answered, ...set }, ...led }
}

/** What follows once it is known what was stored; nothing, where there was nothing to write. */
export function applyWriteAnswer(edit: NumberEdit, stored: Value, reason: WriteReason): Outcome {
  const shown = showing(edit, stored)
  switch (reason.kind) {
    case 'typing':
      return { set: { committed: stored } }
    case 'keyboard':
      return {
        set: shown,
        raise: [{ type: 'draft.cleared' }],
        ask: [
          ...commit(stored),
          { type: 'keyboardCommit', key: reason.key },
          goOn({ type: 'continue.keyboardRelease' }),
        ],
      }
    case 'blur':
      return {
        set: shown,
        raise: [{ type: 'draft.cleared' }, { type: 'edit.untouched' }],
        ask: [...commit(stored), goOn({ type: 'continue.blurFinish' })],
      }
    case 'unmount': {
      const { set, ask = [] } = endChange(edit, stored)
      return {
        set: { committed: stored, ...set },
        raise: [{ type: 'draft.cleared' }],
        ask: [...commit(stored), ...ask],
      }
    }
    case 'pick': {
      const isAsPicked = stored !== undefined && sameFloat32(stored, reason.value)
      const { set, ask } = endChange(edit, isAsPicked ? reason.value : stored)
      return { set: { ...shown, ...set }, raise: [{ type: 'draft.cleared' }, { type: 'edit.untouched' }], ask }
    }
    case 'step': {
      const isAdjusted = stored !== undefined && (edit.cursor === undefined || !sameFloat32(stored, edit.cursor))
      const isRefused = isAdjusted && edit.committed !== undefined && sameFloat32(stored, edit.committed)
      const cursor = isAdjusted ? stored : edit.cursor
      const { set, ask = [] } = reason.release ? endChange(edit, cursor) : {}
      return {
        set: { ...shown, cursor, ...set },
        raise: [
          { type: 'draft.cleared' },
          { type: 'edit.touched' },
          ...(isRefused ? [{ type: 'press.refused' } as const] : []),
        ],
        ask: [...commit(stored), ...ask],
      }
    }
  }
}

/**
 * The owner couldn't store it. What was typed stays for another try as long as the person is in the field; otherwise the field
 * shows again what the owner has.
 */
export function dropWrite(edit: NumberEdit): Outcome {
  const dropped = { pending: null, latest: edit.value }
  const kind = edit.pending?.reason.kind
  if (kind !== 'blur' && kind !== 'step' && kind !== 'pick') return { set: dropped }
  return {
    set: { ...dropped, ...revert(edit), cursor: edit.value },
    raise: [{ type: 'draft.cleared' }, { type: 'edit.untouched' }, { type: 'press.refused' }],
    ask: kind === 'blur' ? [goOn({ type: 'continue.blurFinish' })] : [],
  }
}

/** A late answer counts only if nothing has happened since. */
export const settleLate = (edit: NumberEdit, { edit: asked, stored }: Given<'write.settled'>) =>
  edit.edits === asked && stored !== undefined ? showing(edit, stored) : {}

export const failLate = (edit: NumberEdit, { edit: asked }: Given<'write.failed'>) =>
  edit.edits === asked ? { ...revert(edit), latest: edit.value } : {}
