import type { Language } from '../../design/plan/DesignPlan'
import type { Script } from '../chooseScript'
import { speechIn } from '../requests/tell'
import type { Step } from '../Turn'
import { guidance } from './build'

const connectionLost = 'The connection was lost.'
const tookTooLong = 'The agent took too long. Send a message to try again.'

/** Without a notice in the message, the design's error line tells it. */
export const failing: Script = {
  script: [guidance, { waitMs: 1200, do: 'fail', label: 'Failed', error: connectionLost }],
}

export const timingOut: Script = {
  script: [guidance, { waitMs: 2400, do: 'fail', label: 'Timed out', error: tookTooLong, notice: tookTooLong }],
}

export const answering = (text: string): Script => ({
  script: [
    { waitMs: 900, do: 'write', text },
    { waitMs: 400, do: 'finish' },
  ],
})

/** Two calls to a tool server: one that changes something, one that only reads. */
export function askingForTools(server: string): Step {
  const call = (tool: string) => ({ id: `${server}:${tool}`, server, tool })
  const given = { page: 'Launch plan', status: 'In design' }
  const write = {
    ...call('update_page'),
    fields: Object.entries(given).map(([name, value]) => ({ name, value })),
    raw: JSON.stringify(given, null, 2),
    hints: { destructiveHint: true },
  }
  const read = { ...call('list_pages'), fields: [], raw: '{}', hints: { readOnlyHint: true } }
  return { waitMs: 600, do: 'askPermission', requests: [write, read] }
}

/** What can be done about a photo, for who asked for something else. */
export const photoOffer = (language: Language): string =>
  speechIn(language).say(
    'I can make a photo lighter or darker, warmer or cooler, stronger or paler, sharper, or black and white. Filters and the crop are in the editor. I can also make another format with it, a poster or a story.',
    'Ein Foto kann ich heller oder dunkler, wärmer oder kühler, kräftiger oder blasser, schärfer oder schwarz-weiß machen. Filter und Ausschnitt gibt es im Editor. Ich kann auch ein anderes Format damit machen, ein Plakat oder eine Story.',
  )
