import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { useRef } from 'react'
import { useCaseChoices } from 'renderer/rules'
import { Group } from '../parts/SettingsParts'
import type { PreferencesProperties } from './GeneralSettings'
import './interests.css'

/** What the person makes, kept in the order in which they picked it. */
export function InterestSettings({ preferences, onPreferences }: PreferencesProperties) {
  const picked = preferences.useCases ?? []
  /** Still on its way to the host. The next press adds to it, however soon it comes. */
  const sent = useRef<readonly string[]>(undefined)
  const toggle = async (choice: string) => {
    const latest = sent.current ?? picked
    const useCases = latest.includes(choice) ? latest.filter((each) => each !== choice) : [...latest, choice]
    sent.current = useCases
    await onPreferences({ useCases })
    if (sent.current === useCases) sent.current = undefined
  }
  return (
    <Group>
      <div className="use-cases settings-chips">
        {useCaseChoices.map((choice) => {
          const isPicked = picked.includes(choice)
          return (
            <button key={choice} type="button" aria-pressed={isPicked} onClick={() => toggle(choice)}>
              {isPicked && <CheckIcon size={12} weight="bold" />}
              {choice}
            </button>
          )
        })}
      </div>
    </Group>
  )
}
