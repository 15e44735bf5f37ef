/*
 * Lays out two rulers and redraws each of them before the browser paints whenever something it
 * shows has changed. RulerCanvas gathers the camera by subscription, the origin and selection by a
 * selector, the theme from tokens and the fade from the tick interval, and hands them all to
 * drawRuler. Its effect compares these by identity, so the camera and the theme keep their object
 * while their values are equal.
 */
import { classNames } from 'basics/react'
import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit/engine'
import { useEngineSelector, useThemePixelToken, useThemeToken } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useLayoutEffect, useMemo, useRef, useState } from 'react'
import { drawRuler, type RulerTheme } from './drawRuler'
import styles from './Ruler.module.css'
import { type RulerCamera, readRulerCamera, readRulerOrigin } from './rulerState'
import { useRulerFade } from './useRulerFade'

interface RulersProps {
  /** Of the canvas that they measure. */
  readonly rectangle: DOMRect
  /** Something lies over the lower end of the canvas. */
  readonly fadeBottom: boolean
}

/** Both rulers with the strips that they stand on. */
export function Rulers({ rectangle, fadeBottom }: RulersProps) {
  return (
    <div className={styles.frame} aria-hidden="true">
      <div className={classNames(styles.strip, styles.horizontalStrip)} />
      <div className={classNames(styles.strip, styles.verticalStrip, fadeBottom && styles.fadeBottom)} />
      <RulerCanvas axis="x" length={rectangle.width} />
      <RulerCanvas axis="y" length={rectangle.height} fadeAtEnd={fadeBottom} />
      <div className={styles.corner} />
    </div>
  )
}

interface RulerCanvasProps {
  readonly axis: 'x' | 'y'
  readonly length: number
  readonly fadeAtEnd?: boolean
}

function RulerCanvas({ axis, length, fadeAtEnd }: RulerCanvasProps) {
  const { engine } = useEngineFacade()
  const camera = useRulerCamera(engine)
  const origin = useEngineSelector(engine, readRulerOrigin)
  const theme = useRulerTheme()
  const fade = useRulerFade(camera?.tickInterval)
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(() => {
    const context = canvas.current?.getContext('2d')
    // Without a camera nothing is drawn, and the canvas keeps what it showed last.
    if (!context || !camera) return
    const { selection } = origin
    // The vertical ruler takes minY and maxY from the same selection box, so a box from 10 to 60
    // down the page becomes the band [10, 60].
    const [start, end] = axis === 'x' ? (['minX', 'maxX'] as const) : (['minY', 'maxY'] as const)
    drawRuler(context, {
      axis,
      length,
      camera,
      origin: origin[axis],
      selection: selection && [selection[start], selection[end]],
      theme,
      fade,
      fadeAtEnd,
    })
  }, [axis, length, camera, origin, theme, fade, fadeAtEnd])
  return <canvas ref={canvas} className={axis === 'x' ? styles.horizontal : styles.vertical} />
}

/** Follows the camera itself, which moves without any change of the design. */
function useRulerCamera(engine: TrelvoEngine): RulerCamera | undefined {
  // The reading of the camera includes the insets, but the two subscriptions below don't watch
  // them. As a dependency they make the effect read again.
  const insets = useEngineSelector(engine, ({ editor }) => editor.getSafeAreaInsets())
  const [camera, setCamera] = useState(() => readRulerCamera(engine))
  useLayoutEffect(() => {
    const read = () => {
      const next = readRulerCamera(engine)
      // Returning the object already shown lets React leave the state alone, and the ruler isn't
      // redrawn for an equal reading.
      setCamera((shown) => (dequal(shown, next) ? shown : next))
    }
    // Catches what changed between the render and the subscriptions, and brings in new insets.
    read()
    const { zoomLevel, scrollPercentage } = engine._camera
    const endings = [zoomLevel.subscribe(read), scrollPercentage.subscribe(read)]
    return () => {
      for (const end of endings) end()
    }
  }, [engine, insets])
  return camera
}

function useRulerTheme(): RulerTheme {
  const scaleBase = useThemePixelToken('--ozm-scale-base', 4)
  // With a size of 10 and the fallbacks below, the font reads "450 10px sans-serif". They also
  // replace a token that is an empty string.
  const size = useThemePixelToken('--ozm-typography-label-s-size', 10)
  const family = useThemeToken('--ozm-typography-font_family') || 'sans-serif'
  const weight = useThemeToken('--ozm-typography-label-s-weight') || '450'
  const letterSpacing = useThemeToken('--ozm-typography-label-s-letter_spacing') || '0.02em'
  const ink = useThemeToken('--ozm-foreground-info') || '#888'
  const band = useThemeToken('--ozm-interactive-accent-default') || '#4D7EFF'
  // A new object at each render would make the drawing effect of the ruler run each time.
  return useMemo(
    () => ({ scaleBase, font: `${weight} ${size}px ${family}`, letterSpacing, ink, band }),
    [scaleBase, size, family, weight, letterSpacing, ink, band],
  )
}
