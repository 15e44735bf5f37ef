/** A command that can't go on says one sentence to the person and fails, without a stack trace. */
export class Refusal extends Error {
  override name = 'Refusal'
}
