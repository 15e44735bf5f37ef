/*
 * Puts a table of addresses through resolveWorkspaceUri: accepted ones keep path and fragment
 * behind the design's id, the others throw.
 */
import { expect, test } from 'vitest'
import { resolveWorkspaceUri } from './workspaceResources'

const hash = 'a'.repeat(64)
/**
 * Two hexadecimal digits, then ten, as the pattern for exports demands; the name behind them may
 * have 255 characters, so 256 fail.
 */
const exported = 'workspace://exports/0a/0123456789/'

test.each([
  ['a picture', `workspace://assets/${hash}.png`, true],
  ['the preview of an upload', `workspace://assets/${'0f'.repeat(6)}.preview.png`, true],
  ['a variable font', `workspace://assets/${hash}.ttf#wght=600`, true],
  ['an export', `${exported}Poster_1.pdf`, true],
  ['a name in capitals', `workspace://assets/${hash.toUpperCase()}.png`, false],
  ['a name that is too long', exported + 'a'.repeat(256), false],
  ['the folder above', `${exported}..`, false],
  ['a way out of the folder', `workspace://assets/../${hash}.png`, false],
  ['another scheme', `https://workspace/assets/${hash}.png`, false],
])('%s', (_, address, isFile) => {
  const resolve = () => resolveWorkspaceUri(address, 'd1')
  if (isFile) expect(resolve()).toBe(address.replace('workspace://', 'brisel://asset/d1/'))
  else expect(resolve).toThrow(`${address} is not a file of the design.`)
})
