import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const plants = {
  flowers: {
    names: 'flowers?',
    inGerman: 'blumen?',
    words:
      'plants|pflanzen|floral|florists?|mother’s day|muttertag|bouquets?|tulips?|roses|\\p{L}+blumen?|blumen\\p{L}+|blüten|tulpen|sträuße?',
    inPrompts: 'sunflowers?|rose|plant|vase|daisy|bloom\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const heads = [
        [-30, -74, 13],
        [28, -78, 13],
        [0, -92, 15],
        [-14, -60, 11],
        [17, -58, 11],
      ] as const
      for (const [x, y] of heads)
        brush.path(`M0 -26Q${x * 0.2} ${y * 0.6} ${x} ${y}`, mixed('#3f7d4a', near, 0.25), { line: 2 })
      for (const side of [-1, 1])
        brush.path(`M0 -30Q${side * 34} -34 ${side * 36} -58Q${side * 8} -54 0 -30Z`, { down: ['#6fae6b', '#2f6b45'] })
      heads.forEach(([x, y, size], index) => {
        const color = index % 2 ? mixed(accent, light, 0.45) : accent
        for (let petal = 0; petal < 8; petal++)
          brush.at(
            x,
            y,
            1,
            () => brush.oval(0, -size * 0.55, size * 0.27, size * 0.5, { down: [color, mixed(color, near, 0.2)] }),
            petal * 45,
          )
        brush.circle(x, y, size * 0.28, sun)
      })
      brush.path(
        'M-15 -34l30 0c-4 10 8 12 8 22q0 12 -12 12l-22 0q-12 0 -12 -12c0 -10 12 -12 8 -22Z',
        lit(light, palette),
      )
    },
    height: 56,
    isSmall: true,
  },
  tree: {
    names: '(?<!palm )trees?',
    inGerman: 'baum|bäume',
    words: 'baumpflanz\\p{L}*',
    draw: (brush, palette) => {
      const leaves = mixed('#4c9a55', palette.accent, 0.25)
      brush.path('M-5 0L-3 -50L3 -50L6 0Z', '#6b452c')
      for (const [x, y, size] of [
        [-18, -52, 20],
        [18, -54, 20],
        [0, -76, 24],
        [0, -52, 20],
      ] as const)
        brush.circle(x, y, size, lit(leaves, palette))
    },
    height: 48,
  },
} satisfies Subjects
