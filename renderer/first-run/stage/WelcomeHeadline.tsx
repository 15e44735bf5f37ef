/*
 * Draws the headline as single letters with growing delays, and measures how far its place lies
 * from the window's middle.
 */
import { useDrawnElement } from 'basics/react'
import { type CSSProperties, useLayoutEffect } from 'react'

const headline = 'Create fully editable\ndesigns with AI.'
const letterDelay = (index: number) => ({ '--letter-delay': `${80 + 26 * index}ms` }) as CSSProperties

/** Written letter by letter in the window's middle, from where it rises to its place. */
export function WelcomeHeadline() {
  const heading = useDrawnElement<HTMLHeadingElement>()
  // A layout effect runs before the browser paints, so the shift is set by the first visible
  // frame. The animation is off while measuring, or its offset would be measured too. With a
  // window 800 high, a top of 100 and a height of 60, the shift is 270px.
  useLayoutEffect(() => {
    const { style } = heading.current
    style.animation = 'none'
    const { top, height } = heading.current.getBoundingClientRect()
    style.animation = ''
    style.setProperty('--headline-shift', `${Math.round(innerHeight / 2 - (top + height / 2))}px`)
  }, [])
  return (
    <h1 ref={heading} className="welcome-headline" aria-label={headline.replace('\n', ' ')}>
      {[...headline].map((letter, index) => (
        <span key={index} className="welcome-letter" style={letterDelay(index)} aria-hidden="true">
          {letter}
        </span>
      ))}
    </h1>
  )
}
