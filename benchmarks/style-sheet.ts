import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

interface Answer {
  /** Milliseconds. */
  readonly opening: { readonly sheet: number; readonly largestPicture: number }
  readonly edit: number
  readonly dragStep: number
}

const frame = 1000 / 60

/** A style of 60 colours, 12 text styles and 40 pictures opens at once, and shows every change in the same frame. */
export default async function measure(): Promise<Figure[]> {
  const { opening, edit, dragStep } = await runInPage<Answer>(
    fileURLToPath(new URL('browser/styleSheet.tsx', import.meta.url)),
  )
  return [
    {
      name: 'A large style opens with its pictures, to its largest picture alone',
      ratio: opening.sheet / opening.largestPicture,
      limit: 1.5,
    },
    { name: 'An edit until the sheet shows it, to a frame', ratio: edit / frame, limit: 1 },
    { name: 'A step of dragging a colour with the sheet open, to a frame', ratio: dragStep / frame, limit: 1 },
  ]
}
