/*
 * Paints a sun with rays behind three ridges and its reflection in bands of water. Everything
 * hangs on the shore line: crests rise from it and bands lie below it. Later shapes cover earlier
 * ones, so the ridges go from far to near.
 */
import type { Painting } from './paint'
import { fillDisc } from './shapes'

const shore = 196

/** From the farthest to the nearest: the height of its crest over the shore at each place, and its colour. */
const ridges = [
  { color: '#b49cff', crest: (x: number) => 44 + 16 * Math.sin(x / 41 + 0.6) + 7 * Math.sin(x / 15) },
  { color: '#8a63ff', crest: (x: number) => 22 + 17 * Math.sin(x / 52 + 3.4) + 5 * Math.sin(x / 13 + 2) },
  { color: '#5426ff', crest: (x: number) => 4 + 15 * Math.cos(x / 60) + 3 * Math.sin(x / 9) },
]

export const sunrise: Painting = {
  name: 'sunrise',
  width: 380,
  height: 290,
  format: 'jpeg',
  paint(canvas) {
    const sun = { x: 190, y: 140 }
    canvas.lineCap = 'round'
    for (let ray = 0; ray <= 18; ray++) {
      // From π to 2π is the upper half circle, as canvas y grows downward; 19 rays stand 10
      // degrees apart, with long ones between short ones.
      const angle = Math.PI + (Math.PI * ray) / 18
      const far = ray % 2 ? 122 : 104
      canvas.strokeStyle = '#ff8a3c'
      canvas.lineWidth = 3.4
      canvas.beginPath()
      canvas.moveTo(sun.x + 84 * Math.cos(angle), sun.y + 84 * Math.sin(angle))
      canvas.lineTo(sun.x + far * Math.cos(angle), sun.y + far * Math.sin(angle))
      canvas.stroke()
    }
    fillDisc(canvas, sun.x, sun.y, 70, '#ff9242')
    for (const { color, crest } of ridges) {
      canvas.fillStyle = color
      canvas.beginPath()
      canvas.moveTo(10, shore)
      // The sine brings each ridge down to the shore at both ends. Beyond 10 to 370 it would turn
      // negative and its power NaN, so range and taper belong together. Crests below the shore are
      // held at it.
      for (let x = 10; x <= 370; x += 2)
        canvas.lineTo(x, shore - Math.max(0, crest(x) * Math.sin((Math.PI * (x - 10)) / 360) ** 0.4))
      canvas.lineTo(370, shore)
      canvas.fill()
    }
    for (let band = 0; band < 9; band++) {
      const y = shore + 9 + band * 9.6
      // Bands shorten toward the viewer: green from 176 to 64 on each side, orange from 46 to 18.
      const half = 176 - 14 * band
      for (const [color, reach, shift] of [
        ['#00cfa0', half, 8 * Math.sin(band * 2)],
        ['#ff7d1f', 46 - 3.5 * band, 6 * Math.sin(band * 3)],
      ] as const) {
        canvas.strokeStyle = color
        canvas.lineWidth = 6.6
        canvas.beginPath()
        canvas.moveTo(sun.x - reach + shift, y)
        canvas.lineTo(sun.x + reach + shift, y)
        canvas.stroke()
      }
    }
  },
}
