import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react'

interface Properties {
  /** The size in which the mock-up is laid out. */
  readonly width: number
  readonly height: number
  readonly className: string
  readonly children: ReactNode
}

/** Lays a mock-up out once, in its own size, and scales it as a whole to the room there is. */
export function PreviewFrame({ width, height, className, children }: Properties) {
  const box = useRef<HTMLDivElement>(null)
  const [scale, setScale] = useState(1)
  useLayoutEffect(() => {
    const frame = box.current
    if (!frame) return
    const measure = () => setScale(frame.getBoundingClientRect().width / width || 1)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(frame)
    return () => observer.disconnect()
  }, [width])
  return (
    <div className="wvq-frame" ref={box} style={{ '--wvq-ratio': width / height } as CSSProperties}>
      <div className={className} style={{ width, height, transform: `scale(${scale})` }}>
        {children}
      </div>
    </div>
  )
}
