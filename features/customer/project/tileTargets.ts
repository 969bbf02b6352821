import type { Target } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';

/** Where the hub's tiles lead, by their exact titles. The server may send others, which lead nowhere. */
export const tileTargets = (projectId: Id) =>
  new Map<string | null, Target>([
    ['Project Information', { screen: 'ProjectInformation', params: { projectId } }],
    ['Customized Report', { screen: 'CustomizedReport', params: { proj_id: projectId } }],
    ['Installer Connected', { screen: 'FindMoreInstaller', params: { projectId, isFrom: 1 } }],
    ['Find More Installer', { screen: 'FindMoreInstaller', params: { projectId, isFrom: 2 } }],
    ['Schedule Visit', { screen: 'ScheduleVisitScreen', params: { projectId } }],
    ['Help Desk', { screen: 'HelpDeskScreen', params: { projectId } }],
    ['Comment', { screen: 'Comments', params: { projectId } }],
    ['Application Documents', { screen: 'ApplicationDocuments', params: { proj_id: projectId } }],
    ['Site Survey Photos', { screen: 'SiteSurveyPhotos', params: { proj_id: projectId } }],
    ['Document Received', { screen: 'DocumentReceived', params: { projectId, from: 'ProjectDetails' } }],
    ['Make Payment', { screen: 'MakePayment', params: { projectId } }],
    ['Payment Request', { screen: 'PaymentRequestScreen', params: { projectId } }],
    ['Generation Monitoring', { screen: 'GenerationMonitoringScreen', params: { projectId, from: 'ProjectDetails' } }],
  ]);
