export type BadEnd = 'Stopped' | 'Timed out' | 'Interrupted'

/** By the label of a turn that didn't come to its end. */
export const badEnds: Readonly<Partial<Record<string, BadEnd>>> = {
  Interrupted: 'Interrupted',
  Failed: 'Interrupted',
  'Timed out': 'Timed out',
  Stopped: 'Stopped',
}
