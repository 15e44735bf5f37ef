import { timingSafeEqual } from 'node:crypto'

/** Whether the first segment of a path is the run's token. Takes the same time for every guess. */
export function hasToken(path: string, token: string): boolean {
  const given = Buffer.from(path.split('/', 2)[1] ?? '')
  const right = Buffer.from(token)
  return given.length === right.length && timingSafeEqual(given, right)
}
