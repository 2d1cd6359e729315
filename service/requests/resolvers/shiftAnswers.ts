/*
 * Turns shifts that were asked for, and stored shift templates, into the fields the answers use.
 * Both share placeSettings, where a missing sign-out place means signing out where one signed in:
 * the sign-in setting is repeated and the identical flag is set. The two template answers add
 * their timing to a common base.
 */
import { flag } from '../../attendance/resolvers/records';
import type { Company } from '../../company';
import { nameIn } from '../../lists';
import type { Answer } from '../../types';
import type { FiledRequest, ShiftTemplate, WishedShift } from '../request';

/** The places of a shift, as every record of one tells them. */
const placeSettings = ({ signIn, signOut }: Pick<WishedShift, 'signIn' | 'signOut'>) => ({
  workplace_setting: signIn.setting,
  workplace_setting_identical: flag(!signOut),
  workplace_setting_signout: (signOut ?? signIn).setting,
});

/** The shift asked for, as both forms tell it. */
export const wishedShiftInfo = ({ shift }: FiledRequest) =>
  shift && {
    ...placeSettings(shift),
    additional_work_places: shift.signIn.workplaceIds,
    additional_work_places_signout: shift.signOut?.workplaceIds ?? [],
  };

/**
 * The list of sign-out places stays empty when none were set; it is the identical flag, not a
 * copied list, that says the sign-in places apply.
 */
const sharedTemplateAnswer = (template: ShiftTemplate) => ({
  id: template.id,
  name: template.name,
  ...placeSettings(template),
  workPlacesIn: template.signIn.workplaceIds,
  workPlacesOut: template.signOut?.workplaceIds ?? [],
});

/**
 * Alternatives store no places of their own, so they take the template's sign-in places and are
 * marked identical, even where the template has a separate sign-out place.
 */
export const templateAnswer = (company: Company, template: ShiftTemplate): Answer<'AssignmentTemplate'> => ({
  ...sharedTemplateAnswer(template),
  normalWorkTiming: nameIn(company.timings, template.timingId),
  alternativeWorkTimings: (template.otherTimingIds ?? []).map((id) => ({
    weight: 1,
    work_timing: nameIn(company.timings, id),
    workplace_setting: template.signIn.setting,
    workplace_setting_identical: 1,
    workplace_setting_sign_out: template.signIn.setting,
    workPlacesIn: template.signIn.workplaceIds.map((workplaceId) => ({ id: workplaceId })),
    workPlacesOut: [],
  })),
});

/**
 * Here timingId refers to a day template, not to a timing as in templateAnswer.
 */
export const flexTemplateAnswer = (
  company: Company,
  template: ShiftTemplate,
): Answer<'FlexAssignmentTemplate'> => ({
  ...sharedTemplateAnswer(template),
  flexWorkDayTemplate: nameIn(company.templates, template.timingId),
});
