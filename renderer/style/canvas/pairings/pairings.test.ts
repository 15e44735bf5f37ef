/*
 * Checks how pairings share buttons and how their own colours reach what is drawn. The first test
 * runs the placements through to items and notes; the others look at the changed document of a
 * band and at a recoloured highlight. All build on the sample style and small pairings that state
 * only what matters to the case.
 */
import type { Pairing } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { schemeColors } from '../../document/schemes'
import { sampleStyle } from '../../testing/sampleStyle'
import { ctaNote, ctaPlacements, drawnItems } from './ctaPlacements'
import { pairingBand, recolourEffect } from './pairingBand'

/**
 * Defaults to both buttons in the content tier, so each test overrides just the fields it is
 * about.
 */
const pairing = (id: string, fields: Partial<Pairing>): Pairing => ({
  id,
  tier: 'content',
  name: null,
  items: [{ cta: 'both' }],
  gaps: [],
  align: 'left',
  ...fields,
})

test('a button that looks the same in two pairings is drawn once, and the second says where', () => {
  const main = pairing('main', { tier: 'main', items: [{ role: 'display' }, { cta: 'primary' }], gaps: [1] })
  const both = pairing('both', {})
  const again = pairing('again', { tier: 'detail', items: [{ cta: 'secondary' }] })
  // The same primary button, but in the dark scheme: its colours differ, so it counts as another
  // look and is drawn again.
  const onInk = pairing('ink', { tier: 'detail', scheme: 'dark', items: [{ cta: 'primary' }] })
  const style = { ...sampleStyle, pairings: [main, both, again, onInk], pairingsStated: true }
  const placements = ctaPlacements(style, 'light')
  const shown = [main, both, again, onInk].map((each) => [
    drawnItems(style, each, placements).map(({ ref }) => Object.values(ref)[0]),
    ctaNote(placements, each),
  ])
  // Main takes the primary button, which leaves the secondary to the next pairing. The third finds
  // its only button taken and has nothing to draw. With a name of null, the notes fall back on the
  // tier: Content, not the id both.
  expect(shown).toEqual([
    [['display', 'primary'], null],
    [['secondary'], 'primary shown in Main'],
    [[], 'shown in Content'],
    [['primary'], null],
  ])
})

test('a pairing on a ground of its own has letters that belong to it', () => {
  const ground = { color: '#17616b', colorRef: null, ink: '#ffffff' }
  const band = pairingBand(sampleStyle, pairing('a', { items: [{ role: 'display' }], ground }), 'light')
  expect(schemeColors(band.canvas, 'light')).toMatchObject({ background: '#17616b', foreground: '#ffffff' })
  // Null lets the display text drop its own colour for the letters of the ground.
  expect(band.canvas.textStyles[0]).toMatchObject({ id: 'display', color: null })
  expect(band.variables).toMatchObject({ '--sc-background': '#17616b', '--sc-mark-hover': '#ffffff' })
  // The style has no scheme of this id, so the pairing stays in the light one and gets no band.
  expect(pairingBand(sampleStyle, pairing('a', { scheme: 'sepia' }), 'light')).toMatchObject({
    scheme: 'light',
    variables: null,
  })
})

test('a highlight in another colour changes inside its drawing, too', () => {
  const marker = { index: 0, name: '', source: null, kind: 'marker', color: '#AABBCC' } as const
  // The colour appears twice and in lower case, once with its hash sign encoded for the URL; both
  // have to be found from #AABBCC.
  const css = { background: 'url("data:,fill=\'%23aabbcc\'") #aabbcc' }
  expect(recolourEffect({ ...marker, css }, '#112233')).toMatchObject({
    color: '#112233',
    css: { background: 'url("data:,fill=\'%23112233\'") #112233' },
  })
})
