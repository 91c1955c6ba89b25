/**
 * Collects the problems that would occur on a phone. Lists each problem once, with the step of the test in which it
 * first occurred.
 */
export class Report {
  readonly problems = new Map<string, string>();
  currentStep = 'Start';

  add(problem: string) {
    if (!this.problems.has(problem)) this.problems.set(problem, this.currentStep);
  }

  addError(error: any, where = '') {
    this.add(`${where}${error?.stack ?? error}`);
  }
}
