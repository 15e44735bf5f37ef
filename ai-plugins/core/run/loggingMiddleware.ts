/*
 * Wraps a run in a console group with its input, the time it took and its output.
 */
import type { GenerationMiddleware } from '../contract'

const asText = (value: unknown) => JSON.stringify(value, null, 2)

/** Tells the console what goes in and what comes out. */
export const loggingMiddleware =
  ({ enable = true }: { readonly enable?: boolean } = {}): GenerationMiddleware =>
  async (input, options, next) => {
    if (!enable) return next(input, options)
    console.group('[GENERATION]')
    try {
      console.log('Generating with input:', asText(input))
      const start = Date.now()
      const output = await next(input, options)
      if (output) {
        // For a stream, this is the time until it was handed over, not until it was read.
        console.log(`Generation took ${Date.now() - start}ms`)
        console.log('Generation result:', asText(output))
      }
      return output
    } finally {
      // Also closes the group after a failure, or later console lines would stay indented.
      console.groupEnd()
    }
  }
