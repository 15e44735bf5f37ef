import { Fragment, type ReactNode, useState } from 'react'
import type { Preferences, WelcomeIntro } from 'renderer/bridge'
import { heardFromChoices, useCaseChoices } from 'renderer/rules'
import {
  type ConsentAnswer,
  ConsentBody,
  ConsentChoices,
  ConsentDetails,
  consentQuestion,
} from '../consent/AnalyticsConsent'
import { type SignInProperties, SignInStatus } from '../gate/SignInStatus'
import { WelcomeHeadline } from '../stage/WelcomeHeadline'
import { WelcomeStage } from '../stage/WelcomeStage'
import { Wordmark } from '../stage/Wordmark'
import { ChoiceStep } from './ChoiceStep'
import { useFinish, useNewAgentFinishes, useSignInMovesOn, useWholePresses } from './moveOn'
import { StepFrame } from './StepFrame'
import { toggleUseCase } from './toggleUseCase'
import { useSteps } from './useSteps'
import './onboarding.css'

export interface OnboardingProperties extends SignInProperties {
  readonly flag: WelcomeIntro
  readonly dark: boolean
  /** What the person answered before. */
  readonly useCases?: Preferences['useCases']
  readonly heardFrom?: Preferences['heardFrom']
  /** The agents' connection sections. */
  readonly connections: ReactNode
  /** Ids of the agents that are connected. */
  readonly ready: readonly string[]
  /** The window's error line. */
  readonly error?: string | null
  readonly onAnswer: (answer: Partial<Preferences>) => Promise<unknown>
  readonly onConsent: (answer: ConsentAnswer) => Promise<unknown>
  /** Gives its request, if there is one: should it fail, the person can finish once more, which is no second completion. */
  readonly onFinish: () => Promise<unknown> | undefined
  /** Seen again from Settings: answers are stored, nothing is counted. */
  readonly replay?: boolean
}

/** The first thing a new person meets: sign in, three short questions, an agent of their own. */
export function Onboarding(properties: OnboardingProperties) {
  const { flag, dark, error, ready, account, onAccount, onAnswer, onConsent, replay = false } = properties
  const steps = useSteps(replay)
  const [useCases, setUseCases] = useState(properties.useCases ?? [])
  const [heardFrom, setHeardFrom] = useState(properties.heardFrom)
  const finish = useFinish(steps, properties.onFinish)
  useSignInMovesOn(account, steps)
  useNewAgentFinishes(ready, steps, finish)
  useWholePresses(steps)

  const content = () => {
    switch (steps.step) {
      case 'welcome':
        return (
          <>
            <Wordmark />
            <div className="welcome-copy">
              <WelcomeHeadline />
              <p>
                Describe what you need. Get it in your brand and every size,
                <br />
                ready to post, print or send.
              </p>
            </div>
            {account.signedIn ? (
              <div className="step-actions">
                <button type="button" className="primary is-large" onClick={() => steps.complete(false)}>
                  Get started
                </button>
              </div>
            ) : (
              <SignInStatus account={account} onAccount={onAccount} />
            )}
            <PrivacyLine />
          </>
        )
      case 'consent':
        return (
          <StepFrame step="consent" heading={consentQuestion} text={<ConsentBody />}>
            <div className="step-actions" aria-busy={steps.busy}>
              <ConsentChoices
                disabled={steps.busy}
                onAnswer={async (answer) => {
                  if (await steps.request(() => onConsent(answer))) steps.complete(false)
                }}
              />
            </div>
            <ConsentDetails />
          </StepFrame>
        )
      case 'usecases':
        return (
          <ChoiceStep
            steps={steps}
            step="usecases"
            heading="What do you want to create?"
            choices={useCaseChoices}
            selected={useCases}
            onPress={(choice) => setUseCases(toggleUseCase(useCases, choice))}
            onStore={() => onAnswer({ useCases })}
          />
        )
      case 'heard':
        return (
          <ChoiceStep
            steps={steps}
            step="heard"
            heading="How did you hear about Brisel?"
            choices={heardFromChoices}
            selected={heardFrom ? [heardFrom] : []}
            single
            onPress={setHeardFrom}
            onStore={() => onAnswer({ heardFrom })}
          />
        )
      case 'agent':
        return (
          <StepFrame
            step="agent"
            heading="Bring your own Agent"
            text={
              <p>
                Brisel runs on the Claude or ChatGPT plan you already have.
                <br />
                Connect it once and you’re set.
              </p>
            }
          >
            {properties.connections}
            <div className="step-actions" aria-busy={steps.busy}>
              <button
                type="button"
                className={`${ready.length > 0 ? 'primary' : 'button'} is-large continue-without`}
                disabled={steps.busy}
                onClick={() => finish(ready.length === 0)}
              >
                {ready.length > 0 ? 'Continue' : 'Continue without an agent'}
              </button>
            </div>
            <PrivacyLine />
          </StepFrame>
        )
    }
  }

  return (
    <WelcomeStage
      flag={flag}
      dark={dark}
      step={steps.step !== 'welcome'}
      still={steps.still}
      eggs={steps.step === 'agent'}
    >
      <Fragment key={steps.step}>{content()}</Fragment>
      {error && (
        <p className="error" role="alert">
          {error}
        </p>
      )}
    </WelcomeStage>
  )
}

const PrivacyLine = () => (
  <p className="welcome-privacy">
    Your designs stay on this device. AI requests are processed by your chosen provider.
  </p>
)
