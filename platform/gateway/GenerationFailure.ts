/** Why a generation can't be, in the gateway's own terms. What is declined has a reason that the person reads. */
export class GenerationFailure extends Error {
  constructor(
    readonly code: 'declined' | 'invalid_request' | 'model_not_found' | 'upstream_error' | 'internal_error',
    message: string,
  ) {
    super(message)
  }
}
