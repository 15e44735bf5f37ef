import type { Places } from '../pages/editorFrame'
import type { OpenPage } from './withPage'

const steps = 24
const keys = 16

interface Hand extends OpenPage<typeof import('../pages/editorFrame')> {
  readonly places: Places
}

export interface Deed {
  /** What a thousand blocks with all panels open are compared in. */
  readonly name: string
  readonly limit: number
  readonly prepare?: (hand: Hand) => Promise<unknown>
  readonly run: (hand: Hand) => Promise<unknown>
  readonly finish?: (hand: Hand) => Promise<unknown>
  readonly parts: number
  /** How often it is done in a row, where a hand does so: code is slow at its first go. The best one counts. */
  readonly goes?: number
  readonly changesNothing?: true
}

/** What a person does on the canvas. */
export const deeds = {
  rest: {
    name: 'An open editor in which nothing happens',
    limit: 0.4,
    run: ({ page }) => page.waitForTimeout(1000),
    parts: 1,
    changesNothing: true,
  },
  drag: { name: 'Dragging one of 1,000 blocks', limit: 1.5, ...dragging(1) },
  dragMany: { name: 'Dragging 300 of 1,000 blocks', limit: 1.5, ...dragging(300) },
  marquee: {
    name: 'Drawing a rectangle around 300 of 1,000 blocks',
    limit: 2,
    prepare: async ({ page, call, places }) => {
      await call('select', 1)
      await page.mouse.move(places.around[0].x, places.around[0].y)
      await page.mouse.down()
    },
    run: ({ page, places: { around } }) =>
      glide((step) =>
        page.mouse.move(
          around[0].x + ((around[1].x - around[0].x) * step) / steps,
          around[0].y + ((around[1].y - around[0].y) * step) / steps,
        ),
      ),
    parts: steps,
    finish: ({ page }) => page.mouse.up(),
  },
  type: {
    name: 'A key in one of 1,000 blocks',
    limit: 2,
    prepare: ({ page, places }) => page.mouse.dblclick(places.text.x, places.text.y),
    run: ({ page, call }) =>
      glide(async (step) => {
        await page.keyboard.press('abcde'[step % 5]!)
        // Keys are answered before they are drawn. This many lie between those of a quick hand.
        await call('frames', 6)
      }, keys),
    parts: keys,
    goes: 3,
    finish: ({ page }) => page.keyboard.press('Escape'),
  },
  pan: {
    name: 'Panning over 1,000 blocks',
    limit: 1.5,
    prepare: ({ page, places }) => page.mouse.move(places.shape.x, places.shape.y),
    run: ({ page }) => glide((step) => page.mouse.wheel(step % 40 < 20 ? 6 : -6, 3)),
    parts: steps,
    goes: 3,
  },
  zoom: {
    name: 'Zooming 1,000 blocks',
    limit: 1.5,
    prepare: ({ page }) => page.keyboard.down('Control'),
    run: ({ page }) => glide((step) => page.mouse.wheel(0, step % 20 < 10 ? -8 : 8)),
    parts: steps,
    goes: 3,
    finish: ({ page }) => page.keyboard.up('Control'),
  },
  // Last: the notice of it stays a while.
  undo: {
    name: 'Undoing a drag among 1,000 blocks',
    limit: 2.5,
    ...undoing(({ low }) => [low, { x: low.x + 30, y: low.y }]),
  },
  undoElsewhere: {
    name: 'Undoing a drag that brings back a selection far away among 1,000 blocks',
    limit: 6,
    // The second drag is undone beforehand and leaves its block selected.
    ...undoing(({ low, shape }) => [low, shape], 1),
  },
} satisfies Readonly<Record<string, Deed>>

function dragging(count: 1 | 300): Omit<Deed, 'name' | 'limit'> {
  return {
    async prepare({ page, call, places: { shape } }) {
      await call('select', count)
      await page.mouse.move(shape.x, shape.y)
      await page.mouse.down()
    },
    run: ({ page, places: { shape } }) => glide((step) => page.mouse.move(shape.x + step * 2, shape.y + step)),
    parts: steps,
    finish: ({ page }) => page.mouse.up(),
  }
}

/** @param undone How many of the drags are taken back beforehand. */
function undoing(dragsFrom: (places: Places) => readonly Places['low'][], undone = 0): Omit<Deed, 'name' | 'limit'> {
  return {
    async prepare({ page, places }) {
      for (const { x, y } of dragsFrom(places)) {
        await page.mouse.move(x, y)
        await page.mouse.down()
        await page.mouse.move(x + 30, y, { steps: 5 })
        await page.mouse.up()
        // Pressed again at once, it would be a double click.
        await page.waitForTimeout(600)
      }
      for (let step = 0; step < undone; step++) await page.keyboard.press('Control+z')
      // Until everything that has changed is pictured.
      await page.waitForTimeout(2000)
    },
    async run({ page, call }) {
      await page.keyboard.press('Control+z')
      await call('frames', 12)
    },
    parts: 1,
    goes: 4,
  }
}

/** Each step waits until the window has answered the last: an editor that drops frames would otherwise have less to do. */
async function glide(move: (step: number) => Promise<void>, count = steps): Promise<void> {
  for (let step = 1; step <= count; step++) await move(step)
}
