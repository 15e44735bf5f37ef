/*
 * Builds one SVG picture of a page's zones and keeps it in place on the screen. The shapes are
 * drawn once, in the page's own units, and the `viewBox` stretches them to the size on the screen.
 * Hatching and labels would be stretched along, so `moveTo` sizes them anew whenever the picture's
 * size changes.
 */
import type { PageSize } from 'configurations'
import type { Rectangle } from 'configurations/placements'
import type { BlockId } from 'editor-kit/module'
import { type DrawnZones, placeLabel } from './drawnZones'

const shade = '#14080E'
const stripes = '#E0246A'

/** The safe zones of one page as a picture that lies over it on the screen. */
export class ZonePicture {
  readonly element: SVGElement
  private readonly hatch: SVGElement
  private readonly stripe: SVGElement
  private readonly labels: readonly (readonly [SVGElement, DrawnZones['labels'][number]])[]
  /**
   * The last rectangle as text, so that repeated calls with the same one cost nothing.
   */
  private place = ''

  constructor(
    page: BlockId,
    private readonly size: PageSize,
    { areas, edges, labels }: DrawnZones,
  ) {
    // Ids count for the whole document, so each page needs its own; otherwise a picture could be
    // filled with the hatching of another.
    const id = `brisel-safe-zone-hatch-${page}`
    this.stripe = draw('rect', { fill: stripes })
    this.hatch = draw('pattern', { id, patternUnits: 'userSpaceOnUse', patternTransform: 'rotate(45)' }, [this.stripe])
    // Makes new elements at each call, as the areas are painted twice, dark and then striped, and
    // an element can have only one parent.
    const filled = (fill: string) => areas.map((d) => draw('path', { d, fill, 'fill-rule': 'evenodd' }))
    const dashes = {
      fill: 'none',
      stroke: stripes,
      'stroke-width': 1,
      'stroke-dasharray': '4 3',
      'vector-effect': 'non-scaling-stroke',
    }
    this.labels = labels.map((label) => [draw('text', {}, [label.text]), label])
    this.element = draw(
      'svg',
      {
        viewBox: `0 0 ${size.width} ${size.height}`,
        preserveAspectRatio: 'none',
        style: 'position:absolute;top:0;left:0;overflow:visible',
      },
      [
        draw('defs', {}, [this.hatch]),
        draw('g', { opacity: 0.25 }, filled(shade)),
        draw('g', { opacity: 0.7 }, filled(`url(#${id})`)),
        ...edges.map((d) => draw('path', { d, ...dashes })),
        draw(
          'g',
          {
            fill: '#fff',
            stroke: 'rgba(20,8,14,.7)',
            'paint-order': 'stroke',
            'font-family': 'Inter,-apple-system,BlinkMacSystemFont,sans-serif',
            'font-weight': 500,
            'text-anchor': 'middle',
            'dominant-baseline': 'central',
          },
          this.labels.map(([text]) => text),
        ),
      ],
    )
  }

  /** Lays the picture over its page. Lines and letters keep their size on the screen. */
  moveTo({ x, y, width, height }: Rectangle): void {
    const place = [x, y, width, height].join()
    if (place === this.place) return
    this.place = place
    this.element.style.transform = `translate(${x}px,${y}px)`
    // Page units for one pixel on the screen. A page 1080 wide shown at 270 pixels gives 4, so
    // letters get a size of 44 units and appear 11 pixels high.
    const unit = this.size.width / width
    // When the page has only moved, the new transform is enough.
    if (this.element.style.width === `${width}px` && this.element.style.height === `${height}px`) return
    this.element.style.width = `${width}px`
    this.element.style.height = `${height}px`
    change(this.hatch, { width: 8 * unit, height: 8 * unit })
    change(this.stripe, { width: 1.2 * unit, height: 8 * unit })
    for (const [text, label] of this.labels) {
      // A label that gets no place at this size is hidden, not removed, so it can return when the
      // page is shown larger.
      const middle = placeLabel(label.text, label.box, unit)
      text.style.display = middle ? '' : 'none'
      if (!middle) continue
      // Written after the shift, so the text turns about its own middle and not about the page's
      // corner.
      const turn = middle.upwards ? ' rotate(-90)' : ''
      change(text, {
        transform: `translate(${middle.x} ${middle.y})${turn}`,
        'font-size': 11 * unit,
        'stroke-width': 2.5 * unit,
      })
    }
  }
}

type Attributes = Readonly<Record<string, string | number>>

function draw(name: string, attributes: Attributes, content: readonly (SVGElement | string)[] = []): SVGElement {
  const element = document.createElementNS('http://www.w3.org/2000/svg', name)
  change(element, attributes)
  element.append(...content)
  return element
}

function change(element: SVGElement, attributes: Attributes): void {
  for (const [name, value] of Object.entries(attributes)) element.setAttribute(name, String(value))
}
