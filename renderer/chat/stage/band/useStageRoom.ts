import { type RefObject, useLayoutEffect, useState } from 'react'
import type { Room } from './fitStageRow'

const unmeasured: Room = { width: 0, height: 0 }

/** The band's own inner width, and the height of the canvas that it stands in. */
export function useStageRoom(band: RefObject<HTMLElement>): Room {
  const [room, setRoom] = useState(unmeasured)
  useLayoutEffect(() => {
    const element = band.current
    // biome-ignore lint/style/noNonNullAssertion: the band stands in the window
    const canvas = element.closest<HTMLElement>('.canvas-body, .canvas-wrap') ?? element.parentElement!
    const measure = () => {
      // A hidden band comes back as large as it was.
      if (element.clientWidth === 0) return
      const { paddingLeft, paddingRight } = getComputedStyle(element)
      const width = element.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight)
      const height = canvas.clientHeight
      setRoom((room) => (room.width === width && room.height === height ? room : { width, height }))
    }
    measure()
    const sizes = new ResizeObserver(measure)
    sizes.observe(element)
    sizes.observe(canvas)
    return () => sizes.disconnect()
  }, [band])
  return room
}
