/*
 * Lists the drawings of the credits dialog as specimens, without the dialog around them.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { TobbleHoverImage, TobbleIdleImage, TobblePissedImage } from './tobbleImages'
import { CreditsLogo, MakerLogo } from './WordMarks'

/**
 * Parts of the mascot are drawn in currentColor, so its wrapper sets a text colour.
 */
export default {
  part: 'Credits',
  states: {
    'the kit': <CreditsLogo />,
    'its maker': <MakerLogo />,
    'its mascot at rest, under the pointer, and after a click': (
      <div style={{ color: 'white', display: 'flex', gap: 16 }}>
        <TobbleIdleImage />
        <TobbleHoverImage />
        <TobblePissedImage />
      </div>
    ),
  },
} satisfies Specimens
