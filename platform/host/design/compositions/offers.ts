/*
 * Builds the page from both ends towards the middle. Picture, kicker and headline follow one
 * another downwards, each placed by the bottom of the one before, while the detail line is fixed
 * to the lower margin. The facts get whatever height is left between, so a change to any other
 * part changes how large they can be set.
 */
import { bottomOf, textBlock } from '../textBlock'
import type { Composition } from './Page'
import { isUpright } from './upright'

/** What is on offer, large enough to choose from, under a strip of the picture. */
export const offers: Composition = {
  suits: (ratio) => ratio <= 1.1 && !isUpright(ratio),
  compose: (page) => {
    const { width, height, unit, fine, palette, texts, display, label, strong, text } = page
    const margin = unit * 6.5
    const column = { x: margin, width: width - margin * 2 }
    // The kicker and everything under it start from this height, so a larger share for the picture
    // pushes them down and shrinks the facts.
    const pictureHeight = height * 0.27
    const kicker = textBlock({
      ...column,
      name: 'Kicker',
      text: texts.kicker.toUpperCase(),
      face: label,
      color: page.emphasis,
      y: pictureHeight + unit * 6,
      height: unit * 4.2 * fine,
      largest: unit * 2.1 * fine,
      smallest: unit * 1.1,
      mostLines: 1,
    })
    // Placed by the kicker's real bottom, so it has to be set after the kicker.
    const headline = textBlock({
      ...column,
      name: 'Headline',
      text: texts.headline,
      face: display,
      color: palette.ink,
      y: bottomOf(kicker) + unit * 3.4,
      height: height * 0.16,
      largest: unit * 12.5,
      smallest: unit * 4,
      lineHeight: 1.02,
      mostLines: 2,
    })
    // Reserved before the facts are set: it gives both the detail's own place and the lower end of
    // the facts, which stop three units above it.
    const detailHeight = unit * 2.6 * fine
    // The facts' largest size falls with their number, between 7 and 4.6 units: two facts give 22
    // / 2 = 11, capped to 7; four give 5.5; six give 3.67, raised to 4.6.
    const top = bottomOf(headline) + unit * 7
    return {
      ground: palette.ground,
      blocks: [
        { kind: 'picture', name: 'Picture', x: 0, y: 0, width, height: pictureHeight, picture: 0, shape: 'box' },
        kicker,
        headline,
        textBlock({
          ...column,
          name: 'Facts',
          text: texts.facts.join('\n'),
          face: strong,
          color: palette.ink,
          y: top,
          height: height - margin - detailHeight - unit * 3 - top,
          // A few lines have all the room to themselves.
          largest: unit * Math.min(7, Math.max(4.6, 22 / texts.facts.length)) * fine,
          smallest: unit * 1.4,
          lineHeight: 1.7,
        }),
        textBlock({
          ...column,
          name: 'Detail',
          text: texts.detail,
          face: text,
          color: page.quiet,
          y: height - margin - detailHeight,
          height: detailHeight,
          largest: unit * 2.35 * fine,
          smallest: unit * 1.1,
          mostLines: 1,
        }),
      ],
    }
  },
}
