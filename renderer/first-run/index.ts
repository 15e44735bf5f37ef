// What stands before the workspace: the first run, the gates, and the question for consent.

export { type ConsentAnswer, ConsentDialog } from './consent/AnalyticsConsent'
export { PreparingWorkspaceGate, SignInScreen } from './gate/WelcomeGate'
export { Onboarding, type OnboardingProperties } from './onboarding/Onboarding'
