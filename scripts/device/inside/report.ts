/**
 * Collects the problems that would occur on a phone. Lists each problem once, with the step of the test in which it
 * first occurred.
 */
export class Report {
  readonly problems = new Map<string, string>();
  doing = 'Start';

  add(problem: string) {
    if (!this.problems.has(problem)) this.problems.set(problem, this.doing);
  }

  addError(error: any, where = '') {
    this.add(`${where}${error?.stack ?? error}`);
  }
}
