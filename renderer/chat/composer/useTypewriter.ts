import { type RefObject, useEffect } from 'react'
import { typedExamples } from './typedExamples'

/** Zero width: with an empty placeholder a field would show none at all, and some would move. */
const blank = '\u200b'

/** Lets the field's placeholder type examples; `fixed` stands whenever it is off or motion is unwanted. */
export function useTypewriter(
  field: RefObject<HTMLInputElement | HTMLTextAreaElement | null>,
  examples: readonly string[],
  fixed: string,
  off: boolean,
): void {
  useEffect(() => {
    const element = field.current
    if (!element) return
    element.placeholder = fixed
    if (off || window.matchMedia('(prefers-reduced-motion: reduce)').matches) return

    const frames = typedExamples(fixed, examples)
    let timer: ReturnType<typeof setTimeout>
    const step = () => {
      const { text, pause } = frames.next().value
      element.placeholder = text || blank
      timer = setTimeout(step, pause)
    }
    step()
    return () => {
      clearTimeout(timer)
      element.placeholder = fixed
    }
  }, [field, examples, fixed, off])
}
