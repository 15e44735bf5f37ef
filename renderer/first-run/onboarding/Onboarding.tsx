/*
 * Leads a new person through the first-run steps by drawing the current one inside `WelcomeStage`.
 * One `steps` object holds the position, the busy state and the event counting, and it goes to the
 * hooks as well as to the step components. The two question answers live in state here, and leave
 * through `onAnswer` when their step calls `onStore`. The last step ends through `finish`, either
 * from its own controls or because a new agent got connected.
 */
import { Fragment, type ReactNode, useState } from 'react'
import type { Preferences, WelcomeIntro } from 'renderer/bridge'
import { heardFromChoices, useCaseChoices } from 'renderer/rules'
import type { ConsentAnswer } from '../consent/AnalyticsConsent'
import type { SignInProperties } from '../gate/SignInStatus'
import { WelcomeStage } from '../stage/WelcomeStage'
import { AgentStep } from './AgentStep'
import { ChoiceStep } from './ChoiceStep'
import { ConsentStep } from './ConsentStep'
import { useFinish, useNewAgentFinishes, useSignInMovesOn, useWholePresses } from './moveOn'
import { toggleUseCase } from './toggleUseCase'
import { useSteps } from './useSteps'
import { WelcomeStep } from './WelcomeStep'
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
  // With `replay` the returned `events` do nothing, so no code below has to ask whether it may
  // count.
  const steps = useSteps(replay)
  // The earlier answer only seeds the state. A later change of the property doesn't replace what
  // the person has selected meanwhile.
  const [useCases, setUseCases] = useState(properties.useCases ?? [])
  const [heardFrom, setHeardFrom] = useState(properties.heardFrom)
  // `AgentStep` and `useNewAgentFinishes` must get this same function, since its ref is what keeps
  // a press and a new connection from counting two completions.
  const finish = useFinish(steps, properties.onFinish)
  useSignInMovesOn(account, steps)
  useNewAgentFinishes(ready, steps, finish)
  useWholePresses(steps)

  // Called as a plain function, not rendered as a component: its identity changes with each
  // render, and React would then mount the step anew every time.
  const content = () => {
    switch (steps.step) {
      case 'welcome':
        return <WelcomeStep steps={steps} account={account} onAccount={onAccount} />
      case 'consent':
        return <ConsentStep steps={steps} onConsent={onConsent} />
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
      // The stored answer is one value but `ChoiceStep` takes a list, so no answer yet becomes an
      // empty one.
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
          <AgentStep
            connections={properties.connections}
            isReady={ready.length > 0}
            busy={steps.busy}
            onFinish={finish}
          />
        )
    }
  }

  // The stage stays mounted from step to step, so its backdrop runs on. The key replaces only the
  // content, which lets `StepFrame` focus the new heading on mount.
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
