/*
 * Checks that withoutChange undoes one edit while a later edit by hand survives. Each case opens
 * its scenes afresh from text, so no case alters the blocks of another. Results are compared by
 * page colour and words, not by the whole scene text.
 */
import { appendChild, type Block, destroy } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { planFromMessage } from '../plan/planFromMessage'
import { colorOf, paint } from './fills'
import { make } from './make'
import { closeScene, contentsOf, type OpenScene, openScene, pagesIn } from './OpenScene'
import { laidOut } from './planAsEdited'
import { wordsOf, writeText } from './texts'
import { withoutChange } from './withoutChange'

const named = (open: OpenScene, wanted: string): Block =>
  contentsOf(open, pagesIn(open)[0]!).find(({ values }) => values.name === wanted)!
const say =
  (name: string, text: string) =>
  (open: OpenScene): void =>
    writeText(open.blocks, named(open, name), text)
const addPage = ({ blocks, scene }: OpenScene): void =>
  appendChild(blocks, scene, make(blocks, 'page', { name: 'New' }))
const writeOnIt = (open: OpenScene): void =>
  appendChild(open.blocks, pagesIn(open).at(-1)!, make(open.blocks, 'text', { 'text/text': 'Mine' }))
/**
 * Empty words are dropped, so blocks that say nothing do not count in the comparison.
 */
const shown = (open: OpenScene) =>
  pagesIn(open).map((page) => [colorOf(open.blocks, page), ...contentsOf(open, page).map(wordsOf).filter(Boolean)])

const made = closeScene(laidOut(planFromMessage('Poster for the harbour run on 14 June, 10 am at the pier')))
const edited = (text: string, change: (open: OpenScene) => void) => {
  const open = openScene(text)
  change(open)
  return closeScene(open)
}

// The last column lists what withoutChange should report as kept: a text by its words, a page by
// its name, since a page has no words.
test.each([
  ['a new headline', say('Headline', 'Swim'), say('Text 1.1', 'Tomorrow'), []],
  ['a colour', (open: OpenScene) => paint(open.blocks, pagesIn(open)[0]!, '#123456'), say('Headline', 'Swim'), []],
  ['a text that went', (open: OpenScene) => destroy(open.blocks, named(open, 'Text 1.1')), say('Headline', 'Swim'), []],
  ['a page', addPage, say('Headline', 'Swim'), []],
  ['what was changed again', say('Headline', 'Swim'), say('Headline', 'Dive'), ['Dive']],
  ['a page that somebody has written on', addPage, writeOnIt, ['New']],
])('%s is taken back, and later work stays', (_, change, byHand, stays) => {
  const after = edited(made, change)
  const now = openScene(edited(after, byHand))
  expect(withoutChange(now, openScene(made), openScene(after))).toEqual(stays)
  // Where something stays, the scene must be just as the hand left it. Otherwise it must equal the
  // same work by hand done on a scene that never had the change.
  const wanted = openScene(stays.length > 0 ? edited(after, byHand) : edited(made, byHand))
  expect(shown(openScene(closeScene(now)))).toEqual(shown(wanted))
})
