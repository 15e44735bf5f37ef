/*
 * Moves a time by small steps, large steps or to either end when keys are pressed while the focus
 * is inside the slider. Each press reckons from a ref, keeps the result between `min` and `max`,
 * stores it and passes it to `goTo`. A changed `time` comes back through the effect and replaces
 * what the ref held.
 */
import { clampBetween } from 'editor-kit/ui/design-rules'
import { type RefObject, useEffect, useRef } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'

interface SeekKeys {
  /** As the list of shortcuts calls it. */
  readonly name: 'seeker' | 'playhead'
  readonly time: number
  readonly min: number
  readonly max: number
  /** In seconds. */
  readonly step: number
  readonly largeStep: { readonly seconds: number; readonly name: string }
  readonly goTo: (seconds: number) => void
}

/** Lets the keys of a slider move through time. */
export function useSeekKeys(
  slider: RefObject<HTMLElement | null>,
  { name, time, min, max, step, largeStep, goTo }: SeekKeys,
) {
  // Keys come faster than what they have done is drawn.
  const reached = useRef(time)
  // A time that changes by other means than these keys has to arrive here too, or the next step
  // would begin from an old place.
  useEffect(() => {
    reached.current = time
  }, [time])
  const when = () => isFocusInside(slider)
  // `find` runs at the press, not when the list is built, so two quick steps of 1 from 2 give 3
  // and then 4, even if 3 hasn't been drawn yet.
  const to = (find: () => number) => () => {
    reached.current = clampBetween(find(), min, max)
    goTo(reached.current)
  }
  const steps = (keys: readonly string[], way: string, seconds: number) =>
    keys.map((key) => ({
      keys: key,
      description: `Step the ${name} ${way}`,
      when,
      run: to(() => reached.current + seconds),
    }))
  useKeyboardShortcuts([
    ...steps(['ArrowRight', 'ArrowUp'], 'forward', step),
    ...steps(['ArrowLeft', 'ArrowDown'], 'backward', -step),
    ...steps(['Shift+ArrowRight', 'Shift+ArrowUp', 'PageUp'], `forward by ${largeStep.name}`, largeStep.seconds),
    ...steps(['Shift+ArrowLeft', 'Shift+ArrowDown', 'PageDown'], `backward by ${largeStep.name}`, -largeStep.seconds),
    { keys: 'Home', description: `Jump the ${name} to the start`, when, run: to(() => min) },
    { keys: 'End', description: `Jump the ${name} to the end`, when, run: to(() => max) },
  ])
}
