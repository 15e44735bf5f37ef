import type { GenerationMiddleware } from '../../contract'
import { type DryRunConfiguration, dryRunOutput } from './dryRunOutputs'
import { pause } from './pause'

const msToAnswer = 2000

/** Answers in the place of a provider, so that everything around it can be tried without a service. */
export const dryRunMiddleware =
  (configuration: DryRunConfiguration): GenerationMiddleware =>
  async (input, options, next) => {
    if (!configuration.enable) return next(input, options)
    const asked = JSON.stringify(input, null, 2)
    console.info(`[DRY RUN]: Requesting dummy AI generation for kind '${configuration.kind}' with inputs: `, asked)
    await pause(msToAnswer)
    return dryRunOutput(input, configuration, options)
  }
