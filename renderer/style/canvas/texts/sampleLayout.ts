/*
 * Turns a text role into the pieces its sample is drawn from, for one colour scheme. The role's
 * words come in three parts and go through its writing rules, and then the first layout that
 * applies is taken: coloured runs, two tones, or paragraphs. In paragraphs the middle part carries
 * the highlight, while link, term and coloured full stop are sought in the parts around it. A link
 * takes over its part, so a term or a stop colour due in that same part is dropped.
 */
import type { StyleDocument, StyleEffect, TextStyle } from 'renderer/bridge'
import { effectiveHighlight } from '../../document/effects'
import { codeTokenRuns, hasPromptRun, runKind, type TokenRun } from './codeTokens'
import { codeSample, commandSample, linkAnchors, partsOf, termAnchors, twoToneSamples } from './sampleTexts'
import { applyWritingToParts, twoToneSplit } from './writing'

// How a role's sample is divided: what is emphasised, linked, explained or set in a colour of its own.

type PieceKind = 'plain' | 'emphasis' | 'link' | 'term' | 'stop'

export interface Piece {
  readonly kind: PieceKind
  readonly text: string
}

type Tones = NonNullable<StyleEffect['tones']>[string]

type SampleLayout =
  | { readonly kind: 'runs'; readonly runs: readonly TokenRun[] }
  | { readonly kind: 'twoTone'; readonly tones: Tones; readonly lead: string; readonly rest: string }
  | { readonly kind: 'paragraphs'; readonly paragraphs: readonly (readonly Piece[])[] }

/** The two colours of a role whose highlight is two-tone. */
export function tonesOf(highlight: StyleEffect | undefined, scheme: string): Tones | undefined {
  if (highlight?.kind !== 'twoTone') return undefined
  return highlight.tones?.[scheme] ?? Object.values(highlight.tones ?? {})[0]
}

export function sampleLayout(document: StyleDocument, textStyle: TextStyle, scheme: string): SampleLayout {
  const { id: role, details, paragraphSpacing } = textStyle
  const highlight = effectiveHighlight(document, textStyle)
  const tones = tonesOf(highlight, scheme)
  const parts = applyWritingToParts(partsOf(role), details?.writing)
  if (details?.runs?.length) {
    return { kind: 'runs', runs: codeTokenRuns(runText(details.runs, parts.join('')), details.runs) }
  }
  if (tones) {
    // A split of null has to become undefined, since only undefined lets twoToneSplit fall back to
    // its default, the sentence.
    const [lead, rest] = twoToneSplit(twoToneSamples[role] ?? parts.join(''), highlight?.split ?? undefined)
    return { kind: 'twoTone', tones, lead, rest }
  }

  const [before, emphasised, after] = parts
  // The body sample's last part starts with '. ', so stop is 0: the first paragraph ends in the
  // bare full stop and the second starts at 'Headlines', without the space between. With no
  // spacing or no such stop, second is empty and there is one paragraph.
  const stop = paragraphSpacing && paragraphSpacing > 0 ? after.indexOf('. ') : -1
  const first = stop < 0 ? after : after.slice(0, stop + 1)
  const second = stop < 0 ? '' : after.slice(stop + 2)

  const linkIn = (part: string) => {
    const phrase = linkPhrase(role, part)
    return phrase ? [{ part, phrase }] : []
  }
  // The first of these parts with a phrase to offer gets the link. A first part of just '.' has no
  // words, so second is tried, and then before.
  const [linked] = details?.link ? [first, second, before].flatMap(linkIn) : []
  // A link takes the last occurrence, as its fallback is the last two words; a term takes the
  // first, as its fallback is the first word long enough.
  const withLink = ({ part, phrase }: { readonly part: string; readonly phrase: string }) =>
    piecesAround(part, phrase, 'link', part.lastIndexOf.bind(part))
  const withTerm = (part: string) => {
    const phrase = details?.term && termPhrase(role, part)
    return phrase ? piecesAround(part, phrase, 'term', part.indexOf.bind(part)) : plain(part)
  }
  const withStop = (part: string) =>
    details?.writing?.stopColor?.[scheme] && part.endsWith('.')
      ? [...plain(part.slice(0, -1)), { kind: 'stop', text: '.' } as const]
      : plain(part)
  const opening = [
    ...(linked?.part === before ? withLink(linked) : withTerm(before)),
    { kind: highlight ? 'emphasis' : 'plain', text: emphasised } as const,
    ...(linked?.part === first ? withLink(linked) : withStop(first)),
  ]
  const paragraphs = second ? [opening, linked?.part === second ? withLink(linked) : plain(second)] : [opening]
  return { kind: 'paragraphs', paragraphs }
}

function runText(runs: readonly { readonly name: string }[], own: string): string {
  const kind = runKind(runs)
  if (kind === 'code') return codeSample
  return kind === 'command' ? `${hasPromptRun(runs) ? '$ ' : ''}${commandSample}` : own
}

const plain = (text: string): readonly Piece[] => (text ? [{ kind: 'plain', text }] : [])

function piecesAround(
  part: string,
  phrase: string,
  kind: PieceKind,
  find: (phrase: string) => number,
): readonly Piece[] {
  // The phrase must occur in the part, or -1 would cut the wrong text. linkPhrase and termPhrase
  // see to that by returning a piece of the part itself.
  const at = find(phrase)
  return [...plain(part.slice(0, at)), { kind, text: phrase }, ...plain(part.slice(at + phrase.length))]
}

/** What of a part is linked: the words chosen for the role, else its last two. */
function linkPhrase(role: string, part: string): string | undefined {
  const anchor = linkAnchors[role]
  if (anchor && part.includes(anchor)) return anchor
  const words = [...part.matchAll(/[\p{L}\p{N}][\p{L}\p{N}'’-]*/gu)]
  const last = words.at(-1)
  const first = words.at(-2) ?? last
  // Whatever stands between the two words is kept: ' through every detail' gives 'every detail'.
  // 'Supporting ' gives its single word, and a part without words gives undefined.
  return first && last && part.slice(first.index, last.index + last[0].length)
}

function termPhrase(role: string, part: string): string | undefined {
  // Without an anchor in the part, the first run of four letters or more is the term: 'clear' in
  // 'A clear voice, '.
  const anchor = termAnchors[role]
  return anchor && part.includes(anchor) ? anchor : /\p{L}{4,}/u.exec(part)?.[0]
}
