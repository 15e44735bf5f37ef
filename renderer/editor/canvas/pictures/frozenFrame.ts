import type { TrelvoEngine } from 'editor-kit'

const frameLimit = 150
const redrawDelay = 400
const lateRedrawDelay = 1000

const lateRedraws = new WeakMap<TrelvoEngine, ReturnType<typeof setTimeout>>()

/** Lays a still copy over the canvas while the engine draws pages elsewhere, so that the person sees no flicker. */
export async function withFrozenFrame<Result>(engine: TrelvoEngine, action: () => Promise<Result>): Promise<Result> {
  const { element } = engine
  const canvas = element?.getInternalCanvas()
  const isSeen = element?.isConnected && element.clientWidth > 0 && element.clientHeight > 0
  const copy = canvas && isSeen ? await copyOfNextFrame(engine, canvas, element) : undefined
  if (copy) element?.after(copy)
  try {
    return await action()
  } finally {
    if (copy) {
      await nextFrame(engine, () => {})
      copy.remove()
    }
  }
}

type ExportOptions = Parameters<TrelvoEngine['block']['export']>[1]

interface FrozenExport {
  /** Off for a block that the canvas doesn't show. */
  readonly freeze?: boolean
  /** Told when the engine begins to draw elsewhere, and when it has done. */
  during?(isDrawing: boolean): void
  /** Has the picture at once. The promise also waits until the canvas is as it was. */
  onPicture?(picture: Blob): void
}

/** Exports a block under a frozen frame, and leaves the canvas as it was. */
export function exportBlockFrozen(
  engine: TrelvoEngine,
  block: number,
  options: ExportOptions,
  { freeze = true, during, onPicture }: FrozenExport = {},
): Promise<Blob> {
  const draw = async () => {
    during?.(true)
    try {
      const picture = await engine.block.export(block, options)
      onPicture?.(picture)
      return picture
    } finally {
      during?.(false)
      redrawAtZoom(engine)
      await new Promise((resolve) => setTimeout(resolve, redrawDelay))
      redrawAtZoom(engine)
      clearTimeout(lateRedraws.get(engine))
      lateRedraws.set(
        engine,
        setTimeout(() => redrawAtZoom(engine), lateRedrawDelay),
      )
    }
  }
  return freeze ? withFrozenFrame(engine, draw) : draw()
}

/** Writing the zoom level, even to its own value, brings a fresh frame. */
export function redrawAtZoom({ scene }: TrelvoEngine): void {
  try {
    const zoom = scene.get() === null ? 0 : scene.getZoomLevel()
    if (Number.isFinite(zoom) && zoom > 0) scene.setZoomLevel(zoom)
  } catch {
    // The editor may be gone by now.
  }
}

function copyOfNextFrame(engine: TrelvoEngine, source: HTMLCanvasElement, element: HTMLElement) {
  const copied = nextFrame(engine, () => freezeCanvasFrame(source, element))
  redrawAtZoom(engine)
  return copied
}

/** What `read` gives in the engine's next frame; nothing when none comes in time. */
function nextFrame<Value>(engine: TrelvoEngine, read: () => Value): Promise<Value | undefined> {
  return new Promise((resolve) => {
    const end = engine.addPostUpdateCallback(() => {
      queueMicrotask(finish)
      try {
        resolve(read())
      } catch {
        resolve(undefined)
      }
    })
    const timer = setTimeout(() => {
      finish()
      resolve(undefined)
    }, frameLimit)
    const finish = () => {
      clearTimeout(timer)
      end()
    }
  })
}

function freezeCanvasFrame(source: HTMLCanvasElement, element: HTMLElement): HTMLCanvasElement | undefined {
  const copy = document.createElement('canvas')
  copy.width = source.width
  copy.height = source.height
  const context = copy.getContext('2d')
  if (!context) return undefined
  context.drawImage(source, 0, 0)
  copy.className = 'brisel-frame-freeze'
  copy.ariaHidden = 'true'
  const { offsetLeft, offsetTop, clientWidth, clientHeight } = element
  const { zIndex } = getComputedStyle(element)
  copy.style.cssText = `position:absolute;z-index:${zIndex};left:${offsetLeft}px;top:${offsetTop}px;width:${clientWidth}px;height:${clientHeight}px;pointer-events:none`
  return copy
}
