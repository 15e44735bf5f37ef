import type { PermissionRequest } from 'renderer/bridge'
import type { Step } from '../Turn'

const connectionLost = 'The connection was lost.'
const tookTooLong = 'The agent took too long. Send a message to try again.'

/** Without a notice in the message, the design's error line tells it. */
export const failing: readonly Step[] = [
  { waitMs: 900, do: 'work', label: 'Reading design guidance' },
  { waitMs: 1200, do: 'fail', label: 'Failed', error: connectionLost },
]

export const timingOut: readonly Step[] = [
  { waitMs: 900, do: 'work', label: 'Reading design guidance' },
  { waitMs: 2400, do: 'fail', label: 'Timed out', error: tookTooLong, notice: tookTooLong },
]

export const answering = (text: string): readonly Step[] => [
  { waitMs: 900, do: 'write', text },
  { waitMs: 400, do: 'finish' },
]

/** Two calls to a tool server: one that changes something, one that only reads. */
export function askingForTools(server: string): Step {
  const read: PermissionRequest = {
    id: `${server}:list_pages`,
    server,
    tool: 'list_pages',
    fields: [],
    raw: '{}',
    hints: { readOnlyHint: true },
  }
  const write: PermissionRequest = {
    id: `${server}:update_page`,
    server,
    tool: 'update_page',
    fields: [
      { name: 'page', value: 'Launch plan' },
      { name: 'status', value: 'In design' },
    ],
    raw: '{\n  "page": "Launch plan",\n  "status": "In design"\n}',
    hints: { destructiveHint: true },
  }
  return { waitMs: 600, do: 'askPermission', requests: [write, read] }
}
