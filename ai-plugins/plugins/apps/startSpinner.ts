import { inTurn } from 'basics/lists'

const frames = [...'⠋⠙⠹⠸⠼⠴⠦⠧⠇⠏']

/** Turns a sign in a text until it is stopped, or until nobody wants the next frame any more. Gives what stops it. */
export function startSpinner(draw: (frame: string) => boolean): () => void {
  let index = 0
  const stop = () => clearInterval(timer)
  const timer = setInterval(() => {
    if (!draw(inTurn(frames, index++))) stop()
  }, 200)
  return stop
}
