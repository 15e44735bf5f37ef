/*
 * Explains what is sent from this computer and lets the person agree to usage analytics or refuse.
 * The section switches between a summary and the full text, and only the summary holds a control.
 * The answer goes out through `onConsent` and comes back as `consent`, so the caller owns it.
 */
import { useState } from 'react'
import type { Preferences } from 'renderer/bridge'
import { Segmented } from '../parts/Segmented'
import { Group, Row, Section, SwitchRow } from '../parts/SettingsParts'
import { PrivacyText } from './PrivacyText'

interface Properties {
  /**
   * May be something other than the two answers; the switch is on for 'granted' alone.
   */
  readonly consent: Preferences['analyticsConsent']
  readonly onConsent: (answer: 'granted' | 'denied') => void
}

/**
 * `as const` keeps the values as literals, so that `Segmented` can hand them to `setView` without
 * a cast. Plain strings would not fit its type.
 */
const views = [
  { value: 'summary', label: 'Summary' },
  { value: 'full', label: 'Full text' },
] as const

/** What leaves this computer, and the one answer that changes it. */
export function PrivacySection(properties: Properties) {
  // Switching to the full text unmounts the summary. Nothing is lost by that, because the consent
  // is held by the caller.
  const [view, setView] = useState<'summary' | 'full'>('summary')
  return (
    <Section
      id="settings-privacy"
      title="Privacy"
      description="Usage analytics are off until you agree. Change it here anytime."
      aside={<Segmented label="Privacy text" value={view} options={views} onChange={setView} />}
    >
      {view === 'summary' ? <Summary {...properties} /> : <PrivacyText />}
    </Section>
  )
}

/**
 * Only the first row changes anything; the others are text without a control. Someone who has not
 * answered sees the same switched-off state as someone who refused. Flipping it on and off again
 * sends 'granted' and then 'denied', so there is no way back to unanswered from here.
 */
const Summary = ({ consent, onConsent }: Properties) => (
  <Group>
    <SwitchRow
      title="Share usage data"
      description="Sends which features you use, how long they take and what kind of errors occur to PostHog in the EU, with a random id for this computer. Never sent: your prompts, chats, files or design content; your IP address is not kept. It is one switch for the whole computer: off also stops Brisel's usage reports to Zelvan from other AI tools that use Brisel, for work they start from then on, unless a tool's own settings say otherwise."
      checked={consent === 'granted'}
      onChange={(agrees) => onConsent(agrees ? 'granted' : 'denied')}
    />
    <Row
      title="Error reports"
      description={
        <>
          Crashes and failed operations are sent to Zelvan by default, so that they can be fixed. To turn them off,
          start Brisel with <code>DO_NOT_TRACK=1</code> or <code>ZELVAN_ERROR_REPORTING=off</code>.
        </>
      }
    />
    <Row
      title="Your chats"
      description="Your messages, attached files and previews of your designs go to the account you connect: Anthropic for Claude, OpenAI for ChatGPT, the Brisel AI Gateway for Brisel (an experiment)."
    />
    <Row
      title="Generated images and media"
      description="The Brisel AI Gateway passes your request and its files to the model that handles it."
    />
    <Row title="Your files" description="Your design files and conversation history are stored locally." />
    <Row
      title="Designs and chats already open"
      description="A design or chat that is already open, here or in another Brisel client, keeps the reporting choices it started with until it has been closed for five minutes. So does work with the AI agents from a chat that another client started."
    />
  </Group>
)
