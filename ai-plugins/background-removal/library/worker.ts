/** The script of the worker in which one picture is worked on, so that the page keeps its frames. */
import { messageOf } from 'basics/words'
import type { BackgroundRemovalConfiguration } from './BackgroundRemovalConfiguration'
import { applyForegroundMask, createForegroundMask, removeImageBackground } from './removal'

/**
 * The keys are the names a task may carry, so an operation added here widens RemovalTask too.
 */
const operations = { removeImageBackground, createForegroundMask, applyForegroundMask }

/**
 * Goes through postMessage, which cannot copy functions; hence no `progress`.
 */
export type RemovalTask = Omit<BackgroundRemovalConfiguration, 'progress'> & {
  readonly operation: keyof typeof operations
  readonly pictures: readonly Blob[]
}

/**
 * Any number of progress answers may come before the one picture or failure that ends the task.
 */
export type RemovalAnswer =
  | { readonly progress: readonly [key: string, current: number, total: number] }
  | { readonly picture: Blob }
  | { readonly failure: string }

const answer = (message: RemovalAnswer) => self.postMessage(message)

self.onmessage = async ({ data: { operation, pictures, ...configuration } }: MessageEvent<RemovalTask>) => {
  // The cast covers the differing counts of pictures: applyForegroundMask takes two, the others
  // one, and the configuration follows last.
  const run = operations[operation] as (...given: unknown[]) => Promise<Blob>
  const progress = (...reported: [string, number, number]) => answer({ progress: reported })
  try {
    answer({ picture: await run(...pictures, { ...configuration, progress }) })
  } catch (error) {
    // Only the text crosses over; the page makes a new Error of it.
    answer({ failure: messageOf(error) })
  }
}
