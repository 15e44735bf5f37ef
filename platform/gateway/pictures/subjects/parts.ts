import type { Brush, Fill } from '../Brush'
import { type Color, mixed, type Palette } from '../colors'

// What many things share.

export const ink = '#1c1a20'
export const green = '#4c9a55'
export const wood = '#9a6a3f'

export const heartOutline = 'M0 0C-60 -38 -56 -96 -26 -96C-10 -96 0 -84 0 -76C0 -84 10 -96 26 -96C56 -96 60 -38 0 0Z'

/** Round, with the light from the left. */
export const lit = (color: Color, { light, near }: Palette) => ({
  across: [mixed(color, light, 0.38), color, mixed(color, near, 0.4)],
})

/** A shape with round corners, beyond which it goes by half of their width. */
export function rounded(brush: Brush, outline: string, fill: Fill, width: number): void {
  brush.path(outline, fill, { line: width })
  brush.path(outline, fill)
}

export const shine = (brush: Brush, { light }: Palette, x: number, y: number, size: number): void =>
  brush.oval(x, y, size, size * 0.6, light, { blur: size * 0.5, opacity: 0.75 })

export const plate = (brush: Brush, palette: Palette, radius: number): void =>
  brush.oval(0, -1, radius, 8, lit(palette.light, palette))

/** One that grows upwards from 0. */
export const leaf = (length: number, breadth: number): string =>
  `M0 0Q${breadth} ${length * -0.5} 0 ${-length}Q${-breadth} ${length * -0.5} 0 0Z`

export const steam = (brush: Brush, { light }: Palette): void => {
  for (const x of [-12, 2, 15]) brush.path(`M${x} -78c-9 -9 9 -14 0 -26`, light, { line: 3, opacity: 0.6, blur: 1.4 })
}

export function eye(brush: Brush, x: number, y: number, size = 3.6): void {
  brush.circle(x, y, size, ink)
  brush.circle(x - size * 0.3, y - size * 0.35, size * 0.34, '#ffffff')
}

/** An animal that sits and looks at us. Its ears and its tail are painted before, its nose after it. */
export function sitting(brush: Brush, palette: Palette, fur: Color, pale: Color): void {
  brush.path('M-30 0C-36 -34 -20 -56 0 -56S36 -34 30 0Z', lit(fur, palette))
  brush.oval(0, -17, 16, 17, pale, { opacity: 0.85 })
  brush.oval(0, -70, 30, 24, lit(fur, palette))
  brush.mirrored(() => {
    brush.oval(13, -3, 10, 5, mixed(fur, pale, 0.4))
    eye(brush, 12, -74)
  })
}

export function ribbon(brush: Brush, x: number, y: number, color: Color, size = 1): void {
  brush.at(x, y, size, () => {
    brush.mirrored(() => {
      brush.path('M0 0L16 24L8 24L2 30Z', color)
      brush.path('M0 0C8 -16 30 -16 28 0S8 14 0 0Z', color)
    })
    brush.circle(0, 0, 5, color)
    brush.path('M-5 -2Q-14 -8 -20 -2M5 -2Q14 -8 20 -2', '#ffffff', { line: 2, opacity: 0.4 })
  })
}

/** Points that go out and in by turns, around 0. */
export const starPoints = (points: number, outer: number, inner: number): [x: number, y: number][] =>
  Array.from({ length: points * 2 }, (_, index) => {
    const [turn, radius] = [(index * Math.PI) / points, index % 2 ? inner : outer]
    return [Math.sin(turn) * radius, -Math.cos(turn) * radius]
  })

/** What one sees through. */
export const pane = ({ light, near }: Palette): Fill => ({ down: [light, mixed(light, near, 0.35)] })

/** Of wheat. */
export function ear(brush: Brush, palette: Palette): void {
  brush.path('M0 0V-92', '#c98f35', { line: 2.4 })
  for (let y = -52; y > -92; y -= 9)
    brush.mirrored(() => brush.turned(1, y, 24, () => brush.path(leaf(17, 8), lit('#eeb443', palette))))
  brush.at(0, -86, 1, () => brush.path(leaf(17, 8), lit('#eeb443', palette)))
}
