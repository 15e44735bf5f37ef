import { useDrawnElement } from 'basics/react'
import { type ReactNode, useEffect } from 'react'
import { Wordmark } from '../stage/Wordmark'
import { lastStep, type Step, steps } from './steps'

interface Properties {
  readonly step: Step
  readonly heading: string
  readonly headingId?: string
  /** The text under the heading. */
  readonly text?: ReactNode
  readonly children: ReactNode
}

/** A step after the first. It takes the focus to its heading, or the keyboard would be left where the last step was. */
export function StepFrame({ step, heading, headingId, text, children }: Properties) {
  const title = useDrawnElement<HTMLHeadingElement>()
  useEffect(() => title.current.focus({ preventScroll: true }), [])
  return (
    <>
      <Wordmark />
      <div className="welcome-copy" data-step={step}>
        <p className="onboarding-steps">
          {steps.indexOf(step)} of {lastStep}
        </p>
        <h1 ref={title} id={headingId} tabIndex={-1}>
          {heading}
        </h1>
        {text}
      </div>
      {children}
    </>
  )
}
