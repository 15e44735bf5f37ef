/*
 * Shows the typeface list with a typeface of three fonts, one with a single font and one whose
 * font cannot load, with the choice kept in local state.
 */
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { SectionMoreButton, TypefaceListView, type TypefaceSelection } from '.'

const inter = new URL('assets/ui/fonts/InterVariable.woff2', document.baseURI).href
/**
 * The query makes the address differ for each font, such as `?boldnormal`, while the file behind
 * it stays the same.
 */
const font = (weight: string, subFamily: string, style: 'normal' | 'italic' = 'normal') => ({
  uri: `${inter}?${weight}${style}`,
  weight,
  style,
  subFamily,
})

/**
 * Given out of order on purpose to the eye: the list shows Thin, Regular, Bold, and draws the name
 * in Regular.
 */
const specimenSans = {
  id: 'shown',
  name: 'Specimen Sans',
  fonts: [font('bold', 'Bold'), font('thin', 'Thin'), font('normal', 'Regular')],
}
const typefaces = [
  specimenSans,
  { id: 'one', name: 'Only one', fonts: [font('heavy', 'Heavy')] },
  { id: 'lost', name: 'Cannot be loaded', fonts: [{ uri: 'data:,nothing' }] },
]

export default {
  part: 'TypefaceListView',
  states: {
    'to choose from': () => {
      // Without a `font`, the typeface's own card is marked, not one of its variants.
      const [selected, setSelected] = useState<TypefaceSelection>({ typeface: specimenSans })
      return (
        <div style={{ width: 240 }}>
          <SectionMoreButton name="more" onClick={() => {}} moreLabel="More" total={12} tooltipLabel="Enter section" />
          <TypefaceListView
            typefaces={typefaces}
            selected={selected}
            onSelect={(typeface, chosen) => setSelected({ typeface, font: chosen })}
            toggleVariantsAriaLabel={(name) => `Fonts of ${name}`}
          />
        </div>
      )
    },
  },
} satisfies Specimens
