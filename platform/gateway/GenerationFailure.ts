/** Why a generation can't be, in the gateway's own terms. */
export class GenerationFailure extends Error {
  constructor(
    readonly code: 'invalid_request' | 'model_not_found' | 'upstream_error' | 'internal_error',
    message: string,
  ) {
    super(message)
  }
}
