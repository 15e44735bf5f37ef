/*
 * Paints a cat and a dog in the colours of a coat if the palette has one, and in usual colours if
 * not. Both first ask furOf for three matching tones, then begin with the tail, and call stripes
 * once body and head are filled, as these would hide its marks.
 */
import { readableOn } from 'basics/colors'
import type { Brush } from '../Brush'
import { mixed, type Palette } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

/**
 * Without a coat, fur is the usual colour and pale the palette's light. With one, its second
 * colour serves for both pale parts and paws; if it has none, they are the fur mixed with light,
 * by 0.2 and 0.3.
 */
function furOf({ coat, light }: Palette, usual: string) {
  const fur = coat?.color ?? usual
  const pale = coat ? (coat.second ?? mixed(fur, light, 0.2)) : light
  return { fur, pale, paws: coat?.second ?? mixed(fur, light, 0.3) }
}

function stripes(brush: Brush, { coat, near }: Palette): void {
  if (!coat?.isStriped) return
  const color = mixed(coat.color, near, 0.6)
  brush.path('M0 -92l0 9M-7 -91l1 8M7 -91l-1 8', color, { line: 2.6 })
  // Steps of a relative curve need the flip as well as its start: for side 1 a stripe runs from 29
  // inwards to 18, for side -1 from -29 to -18.
  for (const side of [-1, 1])
    for (const y of [-44, -34, -24]) brush.path(`M${side * 29} ${y}q${side * -6} 1 ${side * -11} 5`, color, { line: 3 })
}

export const pets = {
  cat: {
    names: 'cats?',
    inGerman: 'katzen?',
    words: 'kittens?|kater|kätzchen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const { fur, pale, paws } = furOf(palette, mixed(accent, near, 0.15))
      const lines = readableOn(fur, '#3a2226', light)
      brush.path('M26 -8C58 -6 52 -44 40 -46', fur, { line: 8 })
      brush.path('M-30 0C-36 -34 -20 -56 0 -56S36 -34 30 0Z', lit(fur, palette))
      brush.path('M-27 -70L-28 -100L-8 -88ZM27 -70L28 -100L8 -88Z', fur)
      brush.oval(0, -70, 30, 23, lit(fur, palette))
      brush.oval(0, -16, 15, 17, pale, { opacity: 0.75 })
      stripes(brush, palette)
      for (const side of [-1, 1]) {
        brush.oval(side * 12, -73, 5, 6, light)
        brush.oval(side * 12, -73, 2.2, 5, '#1c1a20')
        brush.path(`M${side * 9} -62l${side * 26} -4M${side * 9} -59l${side * 26} 3`, readableOn(fur, light, near), {
          line: 0.8,
        })
        brush.oval(side * 13, -3, 10, 5, paws)
      }
      brush.path('M-3.5 -65L3.5 -65L0 -61ZM0 -61q-5 6 -9 1M0 -61q5 6 9 1', lines, { line: 1.4 })
    },
    height: 46,
  },
  dog: {
    // "The Dog & Gun" is where people drink.
    names: '(?<!hot )dogs?(?! & )',
    inGerman: 'hunde?',
    words: 'greyhounds?|retrievers?|terriers?|poodles?|pupp(?:y|ies)|hund(?!er|re)\\p{L}+|welpen?',
    inPrompts: 'dogs?|animals?|pets?',
    draw: (brush, palette) => {
      const { accent, light, near, coat } = palette
      const { fur, pale, paws } = furOf(palette, mixed('#c98f55', accent, 0.3))
      // Ears need to stand out from the head: on a given coat they move towards what reads well on
      // that fur, otherwise towards near.
      const ears = coat ? mixed(fur, readableOn(fur, light, '#1c1a20'), 0.18) : mixed(fur, near, 0.5)
      brush.path('M28 -22q24 -10 20 -32', fur, { line: 8 })
      brush.path('M-28 0C-34 -36 -18 -54 0 -54S34 -36 28 0Z', lit(fur, palette))
      brush.oval(0, -74, 27, 25, lit(fur, palette))
      for (const side of [-1, 1]) {
        brush.path(
          `M${side * 20} -94C${side * 44} -92 ${side * 42} -58 ${side * 30} -52C${side * 22} -60 ${side * 22} -80 ${side * 20} -94Z`,
          ears,
        )
        // The rim of 1 unit, 4.4 against 3.4, keeps the dark eye visible on dark fur.
        brush.circle(side * 10, -78, 4.4, mixed(fur, light, 0.5))
        brush.circle(side * 10, -78, 3.4, '#1c1a20')
        brush.oval(side * 13, -3, 11, 5, paws)
      }
      stripes(brush, palette)
      brush.oval(0, -64, 14, 10, pale)
      brush.oval(0, -69, 5, 3.6, '#1c1a20')
      brush.path('M0 -66l0 6q-5 4 -8 0M0 -60q5 4 8 0', '#1c1a20', { line: 1.4 })
    },
    height: 46,
  },
} satisfies Subjects
