/*
 * Turns a message about a style into the list of steps the agent plays. Dotted names in the text
 * are sorted into websites and files, and attachments and the message itself become sources to
 * read. With sources, these are opened and read, and then the parts of the style are filled one
 * after another. Sites and files that were named but not attached lead to notes, and with neither
 * sources nor notes there is just a short answer.
 */
import { capitalized, textBefore } from 'basics/words'
import type { StyleSource } from 'renderer/bridge'
import { extensionOf } from '../../server/files/mediaTypes'
import { messageSheet } from '../../styles/reading/messageSheet'
import { nameIn, unnamed } from '../../styles/reading/nameIn'
import { styleParts } from '../../styles/reading/parts'
import { speechIn } from '../answers/speech'
import type { Situation } from '../chooseScript'
import type { Step } from '../Turn'
import { answering, finish, guidance, script } from './build'

const address = /(?<![\w-])(?:https?:\/\/)?((?:[\w-]+\.)+[a-z]{2,})(?![\w-])/gi
/** Endings that people give to files; some are also those of websites. */
const fileEndings =
  /^(?:svg|png|jpe?g|webp|gif|heic|avif|tiff?|pdf|eps|psd|indd|sketch|fig|ttf|otf|ttc|woff2?|css|scss|html?|zip|txt|md|docx?|pptx?)$/
/**
 * "ai" ends both drawings and websites, so the name decides: "logo.ai" is a file, "acme.ai" a
 * site. The tests are in lower case, which the caller sees to.
 */
const isFile = (said: string) =>
  fileEndings.test(extensionOf(said)) || (extensionOf(said) === 'ai' && /logo|mark|sign|icon/.test(said))

/** A message that brings something is read into the style; to others the agent can only answer. */
export function aboutStyle(situation: Pick<Situation, 'text' | 'attachments' | 'tab' | 'draft'>): readonly Step[] {
  const { text, attachments, tab, draft } = situation
  const named = [...text.matchAll(address)].map(([, host = '']) => host.toLowerCase().replace(/^www\./, ''))
  const sites = [...new Set(named.filter((each) => !isFile(each)))]
  const missing = [...new Set(named.filter(isFile))].filter((file) =>
    attachments.every(({ name }) => name.toLowerCase() !== file),
  )
  const sources: readonly StyleSource[] = [
    ...(messageSheet(text) ? [{ id: 'message', kind: 'file', label: 'Your message' } as const] : []),
    ...attachments.map(({ id, kind, name }): StyleSource => ({ id, kind, label: name })),
  ]
  const { list } = speechIn('en')
  const unseen = [
    missing.length > 0 && `I don’t have ${list(missing)} yet: attach it to a message, and the style takes it in.`,
    sites.length > 0 &&
      `I’m a scripted agent and never visit an address. Attach what the style should take from ${list(sites)}, or tell me its colors and typefaces.`,
  ]
  const notes = unseen.flatMap((note): Step[] => (note ? [{ waitMs: 0, do: 'write', text: note }] : []))
  const [host] = sites
  // A name given in the text wins over one made from the first site; with neither it stays
  // undefined.
  const name = nameIn(text) ?? (host && nameOfSite(host))
  const naming: Step = { waitMs: 0, do: 'nameStyle', name }
  if (sources.length === 0 && notes.length === 0) {
    // The name is confirmed only while the style still has its default name; otherwise the answer
    // says what to bring.
    const isAnswer = name && draft.findStyle(tab.styleId ?? '')?.name === unnamed
    return [naming, ...answering(isAnswer ? `The style is called **${name}**.` : whatToBring)]
  }
  // With notes but no sources, script drops the false entry, and the notes follow the naming
  // directly.
  return script(
    naming,
    sources.length > 0 && [
      { waitMs: 0, do: 'openSources', sources },
      guidance,
      ...sources.map(({ id }): Step => ({ waitMs: 700, do: 'readSource', source: id })),
      ...styleParts.flatMap((part): readonly Step[] => [
        { waitMs: 500, do: 'readSource', part },
        { waitMs: 900, do: 'fillPart', part },
      ]),
      { waitMs: 600, do: 'tellStyle' },
    ],
    notes,
    { waitMs: 0, do: 'askName', names: attachments.flatMap(({ name }) => nameOfLogo(name) ?? []) },
    finish,
  )
}

const whatToBring =
  'I’m a scripted agent and can only read what you bring: attach logos, pictures, fonts, style sheets or a folder, or name colors like #0E2B3A or a typeface. Everything that the style holds can be changed on its canvas.'

/** "blue-harbour.co.uk" → "Blue harbour" */
const nameOfSite = (host: string) => capitalized(textBefore(host, '.').replaceAll('-', ' '))

/** "weiss_logo_rgb.svg" → "Weiss" */
function nameOfLogo(file: string): string | undefined {
  // "the_nord_logo_v2.png" gives "nord": "the" is passed over, and "v2" would fail for its digit.
  const [word] = file
    .split(/[\s._-]+/)
    .filter((each) => /^\p{L}{3,}$/u.test(each) && !/^(?:logos?|final|the)$/i.test(each))
  return /logo/i.test(file) && word ? capitalized(word) : undefined
}
