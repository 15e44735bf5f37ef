import { draftingColors, withInk } from './colors'
import { seededDice } from './dice'
import { advanceField, createClearing, type Field, paintField, seedField } from './field'

/** The field's clock against the page's. */
const speed = 1.8
const frameInterval = 1000 / 30 - 4
/** More pixels would multiply the painting without anybody seeing the difference. */
const maxPixelRatio = 1.5

/**
 * Lets drafting marks come and go on a canvas: about 30 frames a second while the page is seen, one still picture where
 * motion is unwanted. Returns what ends it.
 */
export function runDraftingField(canvas: HTMLCanvasElement): () => void {
  const context = canvas.getContext('2d')
  if (!context) return () => {}
  const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)')
  const themed = canvas.closest('.app')

  let colors = draftingColors
  let size = { width: 0, height: 0 }
  let ratio = 1
  let clearing = new OffscreenCanvas(0, 0)
  let seed = 0
  let dice = seededDice(seed)
  let field: Field = { marks: [], nextSpawn: 0 }
  let frame = 0
  let lastDrawn = 0

  const readInk = () => {
    colors = withInk(colors, getComputedStyle(canvas).color)
  }

  const draw = (now: number) => {
    lastDrawn = now
    const time = now * speed
    if (!reducedMotion.matches) field = advanceField(field, dice, size, time)
    paintField(context, field.marks, { size, ratio, colors, clearing }, reducedMotion.matches ? 'still' : time)
  }

  const loop = (now: number) => {
    if (document.hidden || reducedMotion.matches) return
    if (now - lastDrawn >= frameInterval) draw(now)
    frame = requestAnimationFrame(loop)
  }

  const start = () => {
    cancelAnimationFrame(frame)
    if (document.hidden) return
    size = { width: canvas.clientWidth, height: canvas.clientHeight }
    // Not on the page now: it starts again once it has a size.
    if (size.width * size.height === 0) return
    ratio = Math.min(window.devicePixelRatio || 1, maxPixelRatio)
    canvas.width = Math.round(size.width * ratio)
    canvas.height = Math.round(size.height * ratio)
    clearing = createClearing(canvas)
    readInk()
    dice = seededDice(seed)
    const now = performance.now()
    field = seedField(dice, size, now * speed)
    draw(now)
    if (!reducedMotion.matches) frame = requestAnimationFrame(loop)
  }

  const startAnew = () => {
    seed = Math.random() * 2 ** 32
    start()
  }

  // The same seed while only the size changes: the marks keep their places as somebody drags a column's edge.
  const sizes = new ResizeObserver(() => {
    if (canvas.clientWidth !== size.width || canvas.clientHeight !== size.height) start()
  })
  const themes = new MutationObserver(() => {
    readInk()
    if (reducedMotion.matches && !document.hidden && size.width * size.height > 0) draw(performance.now())
  })

  startAnew()
  sizes.observe(canvas)
  if (themed) themes.observe(themed, { attributeFilter: ['class'] })
  document.addEventListener('visibilitychange', startAnew)
  reducedMotion.addEventListener('change', startAnew)
  return () => {
    cancelAnimationFrame(frame)
    sizes.disconnect()
    themes.disconnect()
    document.removeEventListener('visibilitychange', startAnew)
    reducedMotion.removeEventListener('change', startAnew)
  }
}
