/*
 * Lays out the settings in sections and hands each one its share of the properties. Account,
 * connections, preferences and the editor bar arrive as values with a callback for changes; a new
 * value comes back through the properties. Servers, experiments, update channel and analytics
 * status arrive as functions instead, which are passed down for the sections to call. The page
 * holds no state of its own between the two.
 */
import type { Account, AccountAction, UserServer, UserServerRequest } from 'renderer/bridge'
import { useHeldFocus } from 'renderer/interface'
import { AccountSettings } from './account/AccountSettings'
import { type ExperimentsCall, ExperimentsSection } from './advanced/ExperimentsSection'
import type { UpdateChannelCall } from './advanced/UpdateChannelRow'
import { type AgentsProperties, AgentsSection } from './agents/AgentsSection'
import { ConnectorsSection } from './connectors/ConnectorsSection'
import { GeneralSettings, type PreferencesProperties } from './general/GeneralSettings'
import { InterestSettings } from './general/InterestSettings'
import { Group, Section, SwitchRow } from './parts/SettingsParts'
import { AnalyticsStatusRow, type LoadAnalyticsStatus } from './privacy/AnalyticsStatusRow'
import { PrivacySection } from './privacy/PrivacySection'
import './settings.css'

/**
 * Takes in the properties of the agents and of the preferences, so the page can spread all it has
 * into the agents section and give one preferences callback to several others.
 */
export interface SettingsPageProperties extends AgentsProperties, PreferencesProperties {
  readonly account: Account
  /**
   * Returns nothing: the outcome shows when another `account` is passed in.
   */
  readonly onAccount: (action: AccountAction) => void
  /**
   * One function for every operation on the servers. Whatever was asked, the answer is a full list
   * and not just the server concerned.
   */
  readonly servers: (request: UserServerRequest) => Promise<readonly UserServer[]>
  readonly experiments: ExperimentsCall
  /** Diagnostics in every open editor. */
  readonly editorTopBar: boolean
  /**
   * Gets the wanted state; the switch keeps showing `editorTopBar` until that changes.
   */
  readonly onEditorTopBar: (shown: boolean) => void
  /** Asked of the host unless given. */
  readonly updateChannel?: UpdateChannelCall
  /**
   * Handed on as it is, also when it is left out.
   */
  readonly analyticsStatus?: LoadAnalyticsStatus
}

/**
 * Every preference of the person. A change applies at once, and shows when the host has stored it: the page itself remembers
 * none.
 */
export function SettingsPage(properties: SettingsPageProperties) {
  // Three places share this callback: general settings, interests and privacy. Each change is a
  // part of the preferences, such as `{ analyticsConsent }` alone, so whoever receives it must
  // merge it and not replace the record.
  const { preferences, onPreferences } = properties
  // The focus hook sits on the outermost element and so covers the groups of all sections; its
  // selector has to match the class that a group carries. The editor switch and the analytics row
  // are children of the experiments section, which puts them in the same group, below the trials.
  return (
    <section ref={useHeldFocus('.settings-group')} className="collection settings" aria-label="Settings">
      <h1>Make yourself at home.</h1>
      <p className="settings-lead">Every change applies at once.</p>
      <Section
        id="settings-account"
        title="Account"
        description="Your Brisel account, for Brisel AI Gateway features such as image generation."
      >
        <Group>
          <AccountSettings account={properties.account} onAccount={properties.onAccount} />
        </Group>
      </Section>
      <AgentsSection {...properties} />
      <Section id="settings-general" title="General" description="How Brisel looks and sounds.">
        <GeneralSettings preferences={preferences} onPreferences={onPreferences} />
      </Section>
      <Section
        id="settings-interests"
        title="Your interests"
        description="Suggestions use these preferences on this device. Pick any."
      >
        <InterestSettings preferences={preferences} onPreferences={onPreferences} />
      </Section>
      <Section
        id="settings-connectors"
        title="Connectors"
        description="Your own MCP servers give the agent more tools. Brisel asks you before each call to one."
      >
        <ConnectorsSection invoke={properties.servers} />
      </Section>
      <Section
        id="settings-advanced"
        title="Advanced"
        description="Features still in the making. They may change or go away; turning one on applies at once."
      >
        <ExperimentsSection invoke={properties.experiments} updateChannel={properties.updateChannel}>
          <SwitchRow
            title="Editor top bar"
            tag="Developer"
            description="Performance diagnostics for zoom and pan, also in designs that are already open."
            checked={properties.editorTopBar}
            onChange={properties.onEditorTopBar}
          />
          <AnalyticsStatusRow load={properties.analyticsStatus} />
        </ExperimentsSection>
      </Section>
      <PrivacySection
        consent={preferences.analyticsConsent}
        onConsent={(analyticsConsent) => onPreferences({ analyticsConsent })}
      />
    </section>
  )
}
