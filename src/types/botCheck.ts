/** Asks how likely it is that the user is a person. */
export interface AssessmentRequest {
  event: { token: string; siteKey: string; expectedAction: string };
}

export interface Assessment {
  /** From 0, a machine, to 1, a person. */
  riskAnalysis: { score: number };
  tokenProperties: { valid: boolean };
}
