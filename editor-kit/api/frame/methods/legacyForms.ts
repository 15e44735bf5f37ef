interface CallForm {
  /** How the call is written, for the message. */
  readonly signature: string
  /** Throws when the arguments aren't of this form. */
  readonly check: () => void
}

/** Calls that have an older form take both. When neither fits, one error explains both. */
export function checkEitherForm(
  current: CallForm,
  deprecated: CallForm,
  deprecatedHint = "If your're using the deprecated signature:",
): void {
  const currentProblem = problemOf(current)
  const deprecatedProblem = currentProblem && problemOf(deprecated)
  if (!currentProblem || !deprecatedProblem) return
  throw new Error(
    [
      'Invalid arguments.',
      deprecatedHint,
      deprecated.signature,
      deprecatedProblem,
      "If you're using the new signature:",
      current.signature,
      currentProblem,
    ].join('\n'),
  )
}

function problemOf({ check }: CallForm): string | undefined {
  try {
    check()
    return undefined
  } catch (error) {
    return (error as Error).message
  }
}
