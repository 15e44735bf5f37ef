import { classNames } from 'basics/react'
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'
import type { WelcomeIntro } from 'renderer/bridge'
import { useHeldFocus } from 'renderer/interface'
import { InkRings } from './InkRings'
import { introCapabilities, introFallBackReason } from './introDecision'
import { runIntro } from './runIntro'
import './welcome-stage.css'

interface WelcomeStageProperties {
  readonly flag: WelcomeIntro
  readonly dark?: boolean
  /** Any screen after the first: smaller headings, and no wait for the intro. */
  readonly step?: boolean
  /** Shown without an entrance. */
  readonly still?: boolean
  /** The screen has the heading at which the intro gathers its agents. */
  readonly eggs?: boolean
  readonly children: ReactNode
}

/** What moves behind the screen: the intro's drawing, the ring that it became, or the ink rings that stand in for both. */
type Backdrop = 'drawing' | 'ring' | 'rings'

/** The frame of every first-run screen, with the drawn intro or the ink rings behind it. */
export function WelcomeStage({
  flag,
  dark = false,
  step = false,
  still = false,
  eggs = false,
  children,
}: WelcomeStageProperties) {
  const [plays] = useState(() => introFallBackReason(flag, introCapabilities) === null)
  const [backdrop, setBackdrop] = useState<Backdrop>(plays ? 'drawing' : 'rings')
  // Milliseconds that the entrance rests after the letters; nothing while the intro still holds it back.
  const [rest, setRest] = useState(plays ? undefined : 0)
  const stage = useHeldFocus<HTMLElement>('.welcome > *')
  const canvasPlace = useRef<HTMLDivElement>(null)
  const screen = useRef({ step, eggs })
  screen.current = { step, eggs }
  const fellBack = backdrop === 'rings'

  // biome-ignore lint/correctness/useExhaustiveDependencies: an intro that falls back has ended by itself
  useEffect(() => {
    if (fellBack) return undefined
    const heading = () => stage.current?.querySelector('h1')
    // biome-ignore lint/style/noNonNullAssertion: an intro that plays has its place
    return runIntro(canvasPlace.current!, {
      headline: () => (screen.current.step ? undefined : heading()),
      heading: () => (screen.current.eggs ? heading() : undefined),
      strict: flag === 'on',
      dark,
      onEntrance: setRest,
      onRing: () => setBackdrop('ring'),
      onFallBack: () => {
        setBackdrop('rings')
        setRest(0)
      },
    })
  }, [flag, dark])

  const classes = classNames(
    'welcome',
    (rest !== undefined || step || still) && 'go',
    dark && 'dark',
    step && 'step',
    still && 'at-rest',
  )
  return (
    <main ref={stage} className={classes} data-intro={backdrop} style={{ '--rest': `${rest ?? 0}ms` } as CSSProperties}>
      {fellBack && (
        <div className={plays ? 'welcome-ring-backdrop is-taking-over' : 'welcome-ring-backdrop'}>
          <InkRings />
        </div>
      )}
      {plays && (
        <div ref={canvasPlace} className={fellBack ? 'welcome-intro-stage is-leaving' : 'welcome-intro-stage'} />
      )}
      {children}
    </main>
  )
}
