import { diskFullMessage } from 'renderer/bridge'

/** Says in one sentence, meant for the person, why something can't be done. Whoever throws it has changed nothing. */
export class Refusal extends Error {
  override name = 'Refusal'
}

const sentences: Readonly<Record<string, string>> = {
  ENOSPC: diskFullMessage,
  EDQUOT: diskFullMessage,
  EACCES: 'Brisel may not write to its data folder.',
  EPERM: 'Brisel may not write to its data folder.',
  EROFS: 'Brisel may not write to its data folder.',
  EMFILE: 'Too many files are open on this computer. Close some programs and try again.',
}

/** The sentence for any failure: a refusal's own, a known fault of the system in plain words, or the given one. */
export function sentenceFor(error: unknown, otherwise: string): string {
  if (error instanceof Refusal) return error.message
  return sentences[systemCode(error) ?? ''] ?? otherwise
}

export function systemCode(error: unknown): string | undefined {
  return error instanceof Error && 'code' in error && typeof error.code === 'string' ? error.code : undefined
}
