/**
 * An icon as it is drawn: steps one after the other, each adding ink or taking some away. They stand on the grid of the
 * icon library, 256 units with a pen of 16, so that own drawings and those of the library mix.
 */
export type Drawing = readonly Step[]

export type Step =
  | { readonly kind: 'library'; readonly name: string; readonly weight: 'regular' | 'fill' }
  | { readonly kind: 'line'; readonly path: string; readonly width: number }
  | { readonly kind: 'solid'; readonly path: string }
  | { readonly kind: 'clear'; readonly path: string }
  | { readonly kind: 'clearLine'; readonly path: string; readonly width: number }

/** The drawing of that name in the icon library. */
export const library = (name: string, weight: 'regular' | 'fill' = 'regular'): Step => ({
  kind: 'library',
  name,
  weight,
})
/** A line with round ends and joints. */
export const line = (path: string, width = 16): Step => ({ kind: 'line', path, width })
export const solid = (path: string): Step => ({ kind: 'solid', path })
/** Takes away what lies in the area: the gap around a thing in front. */
export const clear = (path: string): Step => ({ kind: 'clear', path })
export const clearLine = (path: string, width = 16): Step => ({ kind: 'clearLine', path, width })

export function rectangle(x: number, y: number, width: number, height: number, corner = 8): string {
  const [w, h, r] = [width - 2 * corner, height - 2 * corner, corner]
  const arc = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  return `M${x + r} ${y}h${w}${arc(r, r)}v${h}${arc(-r, r)}h${-w}${arc(-r, -r)}v${-h}${arc(r, -r)}z`
}

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 0 1 ${2 * radius} 0a${radius} ${radius} 0 0 1 ${-2 * radius} 0z`
