import type { StyleSource } from 'renderer/bridge'
import { messageSheet } from '../../styles/reading/messageSheet'
import { styleParts } from '../../styles/reading/parts'
import type { Situation } from '../chooseScript'
import type { Step } from '../Turn'
import { answering, finish, guidance } from './build'

const address = /(?<![a-z0-9-])(?:https?:\/\/)?((?:[a-z0-9-]+\.)+[a-z]{2,})(?![a-z0-9-])/gi

/** A message that brings something is read into the style; to others the agent can only answer. */
export function aboutStyle({ text, attachments }: Pick<Situation, 'text' | 'attachments'>): readonly Step[] {
  const sites = [...text.matchAll(address)].map(([, host = '']) => host.toLowerCase().replace(/^www\./, ''))
  const sources: readonly StyleSource[] = [
    ...(messageSheet(text) ? [{ id: 'message', kind: 'file', label: 'Your message' } as const] : []),
    ...[...new Set(sites)].map((host): StyleSource => ({ id: `site:${host}`, kind: 'site', label: host })),
    ...attachments.map(({ id, kind, name }): StyleSource => ({ id, kind, label: name })),
  ]
  if (sources.length === 0)
    return answering(
      'I’m a scripted agent and can only read what you bring: attach logos, pictures, fonts, style sheets or a folder, or name a website, colors like #0E2B3A or a typeface. Everything that the style holds can be changed on its canvas.',
    )
  return [
    { waitMs: 0, do: 'openSources', sources },
    guidance,
    ...sources.map(({ id }): Step => ({ waitMs: 700, do: 'readSource', source: id })),
    ...styleParts.flatMap((part): readonly Step[] => [
      { waitMs: 500, do: 'readSource', part },
      { waitMs: 900, do: 'fillPart', part },
    ]),
    { waitMs: 600, do: 'tellStyle' },
    finish,
  ]
}
