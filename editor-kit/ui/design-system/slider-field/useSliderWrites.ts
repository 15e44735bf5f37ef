import { isNumber } from 'basics/numbers'
import { useStableCallback } from 'basics/react'
import { useLayoutEffect, useRef } from 'react'
import { checkOwnerAnswer } from '../field'
import { reportUncaughtError } from '../react/reportUncaughtError'
import type { SliderFieldProps } from './SliderField'

/** Writes a slider's values and closes the change that they make up. */
export function useSliderWrites({
  onWrite,
  onChangeEnd,
  onEditEnd,
}: Pick<SliderFieldProps, 'onWrite' | 'onChangeEnd' | 'onEditEnd'>) {
  const latest = useRef<{ stored: number }>(undefined)

  const write = (requested: number): number | Promise<number> => {
    const current = { stored: requested }
    latest.current = current
    const settle = (answer: unknown) => {
      current.stored = checkOwnerAnswer(answer, requested, isNumber)
      return current.stored
    }
    const answer = onWrite(requested)
    return answer instanceof Promise ? answer.then(settle) : settle(answer)
  }

  const endChange = () => {
    const ended = latest.current
    latest.current = undefined
    if (ended) onChangeEnd?.(ended.stored)
    onEditEnd?.()
  }

  /** Where nobody is there to catch what the owner throws. */
  const endChangeSafely = useStableCallback(() => {
    try {
      endChange()
    } catch (error) {
      reportUncaughtError(error)
    }
  })

  useLayoutEffect(
    // A draft of the number input is written only after this, when that goes away too.
    () => () => queueMicrotask(() => latest.current && endChangeSafely()),
    [endChangeSafely],
  )
  return { write, endChange, endChangeSafely }
}
