import { classNames, useStableCallback } from 'basics/react'
import { useEffect, useState } from 'react'
import styles from './Tobble.module.css'
import { TobbleHoverImage, TobbleIdleImage, TobblePissedImage } from './tobbleImages'

const patienceMs = 3000

interface TobbleProps {
  /** The mascot has been clicked and is about to be gone. */
  readonly onTobblePissed: () => void
}

/** The kit's mascot. It doesn't like to be touched. */
export function Tobble({ onTobblePissed }: TobbleProps) {
  const [isHovered, setHovered] = useState(false)
  const [isPissed, setPissed] = useState(false)
  const leave = useStableCallback(onTobblePissed)
  useEffect(() => {
    if (!isPissed) return
    const timer = setTimeout(leave, patienceMs)
    return () => clearTimeout(timer)
  }, [isPissed, leave])
  const Image = isPissed ? TobblePissedImage : isHovered ? TobbleHoverImage : TobbleIdleImage
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a joke for the pointer; everything it does has its button.
    // biome-ignore lint/a11y/useKeyWithClickEvents: the same.
    <div
      className={classNames(styles.block, isPissed && styles.pissed)}
      onMouseEnter={() => setHovered(true)}
      onMouseLeave={() => setHovered(false)}
      onClick={() => setPissed(true)}
    >
      <Image className={styles.image} />
    </div>
  )
}
