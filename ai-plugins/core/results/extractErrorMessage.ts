/**
 * Finds words for a thrown value by trying the forms it may have, from nothing at all to nested
 * objects.
 */
export const unknownFailure = 'We encountered an unknown error while generating the asset. Please try again.'

/** A sentence for the person, from whatever a provider has thrown. */
export function extractErrorMessage(error: unknown, fallback = unknownFailure): string {
  if (error === null || error === undefined) return fallback
  if (error instanceof Error) return error.message
  if (typeof error !== 'object') return String(error) || fallback
  const { message, cause, detail, error: inner } = error as Record<string, unknown>
  // The first text in this order wins: `{ message: 404, detail: { message: 'Busy' } }` gives
  // 'Busy'. An empty text counts as found.
  return [message, cause, messageIn(detail), messageIn(inner)].find((text) => typeof text === 'string') ?? fallback
}

const messageIn = (value: unknown) => (value as { readonly message?: unknown } | null | undefined)?.message
