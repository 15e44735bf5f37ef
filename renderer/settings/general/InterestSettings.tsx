import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { useCaseChoices } from 'renderer/rules'
import { Group } from '../parts/SettingsParts'
import type { PreferencesProperties } from './GeneralSettings'
import './interests.css'

/** What the person makes, kept in the order in which they picked it. */
export function InterestSettings({ preferences, onPreferences }: PreferencesProperties) {
  const picked = preferences.useCases ?? []
  return (
    <Group>
      <div className="use-cases settings-chips">
        {useCaseChoices.map((choice) => {
          const isPicked = picked.includes(choice)
          const others = picked.filter((each) => each !== choice)
          return (
            <button
              key={choice}
              type="button"
              aria-pressed={isPicked}
              onClick={() => onPreferences({ useCases: isPicked ? others : [...picked, choice] })}
            >
              {isPicked && <CheckIcon size={12} weight="bold" />}
              {choice}
            </button>
          )
        })}
      </div>
    </Group>
  )
}
